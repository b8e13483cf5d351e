import { BLACK_LEVEL, WHITE_LEVEL } from '@/devices';
import type { States } from '@/store/types';

const PLAYBACK: Record<string, string> = { resume: 'play', pause: 'pause', next: 'play', previous: 'play' };

type Player = States[string] | undefined;

/**
 * A speaker confirms a command without the song that is playing. The known song is kept unless the command changes it.
 */
function playerAfter(held: Player, told: Player): Player {
  if (!told || typeof told.value === 'object') return told ?? held;
  const status = PLAYBACK[String(told.controller)];
  const isOtherSong = told.controller === 'next' || told.controller === 'previous';
  const playback = isOtherSong ? {} : (held?.value as object | undefined);
  return { value: { ...playback, ...(status && { status }) } };
}

/**
 * Returns a device's states after a report about only some of its traits. Drops old states that no longer hold: the
 * last response about a door code, the level of a curtain that moves, and level 0 of a lamp or fan that is on. The
 * colour of a lamp that is on changes from black to white.
 */
export function mergeReportedStates(held: States = {}, told: States = {}): States {
  const lasting = { ...held };
  delete lasting.PinCode;
  if (told.OpenClose) delete lasting.Level;
  if (told.OnOff?.on) {
    if (Number(held.Brightness?.brightness) === 0) delete lasting.Brightness;
    if (Number(held.Speed?.speed) === 0) delete lasting.Speed;
    if (held.ColorSpectrum?.colorSpectrum === BLACK_LEVEL)
      lasting.ColorSpectrum = { colorSpectrum: WHITE_LEVEL };
  }
  const states: States = { ...lasting, ...told };
  const player = playerAfter(held.PlayController, told.PlayController);
  if (player) states.PlayController = player;
  if (told.Speaker) states.Speaker = { ...held.Speaker, ...told.Speaker };
  return states;
}
