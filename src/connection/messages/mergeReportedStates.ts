import { BLACK_LEVEL, WHITE_LEVEL } from '@/devices';
import type { States } from '@/store/types';

const PLAYBACK_STATUSES: Record<string, string> = {
  resume: 'play',
  pause: 'pause',
  next: 'play',
  previous: 'play',
};

type Player = States[string] | undefined;

/**
 * A speaker's report about a command doesn't contain the current song. The known song is kept unless the command
 * changes it.
 */
function mergePlayer(previous: Player, reported: Player): Player {
  if (!reported || typeof reported.value === 'object') return reported ?? previous;
  const status = PLAYBACK_STATUSES[String(reported.controller)];
  const isOtherSong = reported.controller === 'next' || reported.controller === 'previous';
  const playback = isOtherSong ? {} : (previous?.value as object | undefined);
  return { value: { ...playback, ...(status && { status }) } };
}

/**
 * Returns a device's states after a report about only some of its traits. Drops old states that no longer hold: the
 * last response about a door code, the level of a curtain that moves, and level 0 of a lamp or fan that is on. The
 * colour of a lamp that is on changes from black to white.
 */
export function mergeReportedStates(previous: States = {}, reported: States = {}): States {
  const kept = { ...previous };
  delete kept.PinCode;
  if (reported.OpenClose) delete kept.Level;
  if (reported.OnOff?.on) {
    if (Number(previous.Brightness?.brightness) === 0) delete kept.Brightness;
    if (Number(previous.Speed?.speed) === 0) delete kept.Speed;
    if (previous.ColorSpectrum?.colorSpectrum === BLACK_LEVEL)
      kept.ColorSpectrum = { colorSpectrum: WHITE_LEVEL };
  }
  const states: States = { ...kept, ...reported };
  const player = mergePlayer(previous.PlayController, reported.PlayController);
  if (player) states.PlayController = player;
  if (reported.Speaker) states.Speaker = { ...previous.Speaker, ...reported.Speaker };
  return states;
}
