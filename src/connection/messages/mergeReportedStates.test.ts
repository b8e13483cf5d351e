import { mergeReportedStates } from './mergeReportedStates';

test.each([
  ['fan', { Speed: { speed: 0 } }, { Speed: { speed: 2 } }],
  ['lamp', { Brightness: { brightness: 0 } }, { Brightness: { brightness: 40 } }],
])('a %s that is switched on keeps its level, unless that is 0', (_name, nothing, level) => {
  const [off, on] = [{ OnOff: { on: false } }, { OnOff: { on: true } }];
  expect(mergeReportedStates({ ...off, ...nothing }, on)).toEqual(on);
  expect(mergeReportedStates({ ...off, ...level }, on)).toEqual({ ...on, ...level });
  expect(mergeReportedStates({ ...on, ...level }, { ...off, ...nothing })).toEqual({ ...off, ...nothing });
});

test.each([
  ['00:00:00', true, 'ff:ff:ff'],
  ['00:00:00', false, '00:00:00'],
  ['ff:00:10', true, 'ff:00:10'],
])('a colour light that was %s and reports only that "on" is %s is shown as %s', (held, on, shown) => {
  const states = mergeReportedStates({ ColorSpectrum: { colorSpectrum: held } }, { OnOff: { on } });
  expect(states).toEqual({ OnOff: { on }, ColorSpectrum: { colorSpectrum: shown } });
});
