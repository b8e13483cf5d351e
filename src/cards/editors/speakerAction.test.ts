import type { DeviceCommand } from '@/store/types';
import { buildSpeakerCommands, parseSpeakerAction } from './speakerAction';

const step = (command: string, params: object) => ({ command, params }) as DeviceCommand;

test.each<[string, DeviceCommand[]]>([
  ['play', [step('PlayController', { controller: 'resume' })]],
  ['pause', [step('PlayController', { controller: 'pause' })]],
  ['next', [step('PlayController', { controller: 'next' })]],
  ['previous', [step('PlayController', { controller: 'previous' })]],
  [
    'volume 0, one channel and a song from a hub',
    [
      step('Speaker', { volume: 0 }),
      step('ChangeChannel', { changeChannel: '2' }),
      step('ConfigSpeaker', { configCmd: 'playURL', value: { url: 'http://hub/1.mp3' } }),
    ],
  ],
  ['a track from the USB disk', [step('ConfigSpeaker', { configCmd: 'playtheUSBDisk', value: 4 })]],
])('reading and rebuilding a speaker action returns the same commands: %s', (_name, steps) => {
  expect(buildSpeakerCommands('S', parseSpeakerAction(steps))).toEqual(steps);
  // A single command may be stored without an array around it.
  if (steps.length === 1) expect(buildSpeakerCommands('S', parseSpeakerAction(steps[0]))).toEqual(steps);
});
