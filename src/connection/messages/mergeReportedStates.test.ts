/*
 * Checks which old states survive a report that names only some of a device's traits.
 */
import { mergeReportedStates } from './mergeReportedStates';

test.each([
  ['fan', { Speed: { speed: 0 } }, { Speed: { speed: 2 } }],
  ['lamp', { Brightness: { brightness: 0 } }, { Brightness: { brightness: 40 } }],
])('a %s that is switched on keeps its last level', (_name, nothing, level) => {
  const [off, on] = [{ OnOff: { on: false } }, { OnOff: { on: true } }];
  // A stored level of 0 would contradict a lamp or fan that is on, so it is dropped, while 2 or 40
  // stays.
  expect(mergeReportedStates({ ...off, ...nothing }, on)).toEqual(on);
  expect(mergeReportedStates({ ...off, ...level }, on)).toEqual({ ...on, ...level });
  expect(mergeReportedStates({ ...on, ...level }, { ...off, ...nothing })).toEqual({ ...off, ...nothing });
});

// Only exact black turns white, and only when the light reports that it is on.
test.each([
  ['00:00:00', true, 'ff:ff:ff'],
  ['00:00:00', false, '00:00:00'],
  ['ff:00:10', true, 'ff:00:10'],
])('a light with the colour %s that reports on = %s gets the colour %s', (previousColour, on, shown) => {
  const states = mergeReportedStates({ ColorSpectrum: { colorSpectrum: previousColour } }, { OnOff: { on } });
  expect(states).toEqual({ OnOff: { on }, ColorSpectrum: { colorSpectrum: shown } });
});
