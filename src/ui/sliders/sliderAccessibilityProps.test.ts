import { getSliderAccessibilityProps } from './sliderAccessibilityProps';

/** Returns what VoiceOver reads for a view. React Native computes it like this in `RCTViewComponentView.mm`. */
const getVoiceOverText = (view: ReturnType<typeof getSliderAccessibilityProps>) => {
  const { 'aria-valuemin': min, 'aria-valuemax': max, 'aria-valuenow': now, 'aria-valuetext': text } = view;
  return text ?? `${Math.round((100 * Number(now)) / (Number(max) - Number(min)))}%`;
};

test.each([
  [{ min: 0, max: 100, value: 40 }, '40%'],
  [{ min: 16, max: 30, value: 19 }, '19'],
  [{ min: 16, max: 30, value: 19, valueText: '19˚C' }, '19˚C'],
])('VoiceOver can adjust a slider with %j, and reads %s', (slider, spokenText) => {
  const view = getSliderAccessibilityProps({ ...slider, moveBy() {} });
  // VoiceOver accepts no other role here, and a `role` prop would take precedence.
  expect(view).toMatchObject({ accessibilityRole: 'adjustable' });
  expect(view.role).toBeUndefined();
  expect(getVoiceOverText(view)).toBe(spokenText);
});
