import type { DeviceCommand } from '@/store/types';
import { buildSteps, readAction } from './speakerSteps';

const step = (command: string, params: object) => ({ command, params }) as DeviceCommand;

test.each<[string, DeviceCommand[]]>([
  ['play', [step('PlayController', { controller: 'resume' })]],
  ['pause', [step('PlayController', { controller: 'pause' })]],
  ['next', [step('PlayController', { controller: 'next' })]],
  ['previous', [step('PlayController', { controller: 'previous' })]],
  [
    'silence, one channel and a song of a hub',
    [
      step('Speaker', { volume: 0 }),
      step('ChangeChannel', { changeChannel: '2' }),
      step('ConfigSpeaker', { configCmd: 'playURL', value: { url: 'http://hub/1.mp3' } }),
    ],
  ],
  ['a track', [step('ConfigSpeaker', { configCmd: 'playtheUSBDisk', value: 4 })]],
])('%s comes back from its steps as it was', (_name, steps) => {
  expect(buildSteps('S', readAction(steps))).toEqual(steps);
  // Some were stored as their only step.
  if (steps.length === 1) expect(buildSteps('S', readAction(steps[0]))).toEqual(steps);
});
