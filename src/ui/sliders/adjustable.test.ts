import { adjustable } from './adjustable';

/** As React Native makes it of the value, in `RCTViewComponentView.mm`. */
const saidByIphone = (view: ReturnType<typeof adjustable>) => {
  const { 'aria-valuemin': min, 'aria-valuemax': max, 'aria-valuenow': now, 'aria-valuetext': text } = view;
  return text ?? `${Math.round((100 * Number(now)) / (Number(max) - Number(min)))}%`;
};

test.each([
  [{ min: 0, max: 100, value: 40 }, '40%'],
  [{ min: 16, max: 30, value: 19 }, '19'],
  [{ min: 16, max: 30, value: 19, valueText: '19˚C' }, '19˚C'],
])('VoiceOver offers to move a slider of %j, and says %s', (slider, said) => {
  const view = adjustable({ ...slider, moveBy() {} });
  // It takes no other name for it, and a `role` would win.
  expect(view).toMatchObject({ accessibilityRole: 'adjustable' });
  expect(view.role).toBeUndefined();
  expect(saidByIphone(view)).toBe(said);
});
