import { BLACK_LEVEL, WHITE_LEVEL } from '@/devices';
import type { States } from '@/store/types';

const PLAYBACK: Record<string, string> = { resume: 'play', pause: 'pause', next: 'play', previous: 'play' };

type Player = States[string] | undefined;

/** A speaker that is told something repeats the word, and not the song. */
function playerAfter(held: Player, told: Player): Player {
  if (!told || typeof told.value === 'object') return told ?? held;
  const status = PLAYBACK[String(told.controller)];
  const isOtherSong = told.controller === 'next' || told.controller === 'previous';
  const playback = isOtherSong ? {} : (held?.value as object | undefined);
  return { value: { ...playback, ...(status && { status }) } };
}

/**
 * What is known of a device after a report that is about some of its traits only. Its last answer about a door code is
 * no lasting state, a curtain that was told to move has left its level, and a lamp or a fan that is on is neither
 * at 0 nor black.
 */
export function statesAfter(held: States = {}, told: States = {}): States {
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
