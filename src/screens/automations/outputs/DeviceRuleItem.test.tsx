import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { TileIcon } from '@/cards/tile/TileIcon';
import { DeviceRuleItem } from './DeviceRuleItem';
import { RuleDeviceTile } from './RuleDeviceTile';

const tile = () => screen.getByRole('button');
const icon = () => screen.UNSAFE_getByType(TileIcon).props;

test.each([
  [true, '#ff0000'],
  [false, undefined],
])(
  'with `showBackgroundState` %s, the icon of a red light has the colour %s',
  (showBackgroundState, lightColor) => {
    const item = {
      devid: 'lamp',
      type: 'LIGHT',
      traits: [{ name: 'ColorSpectrum', is_main: true }],
      states: { OnOff: { on: true }, ColorSpectrum: { colorSpectrum: 'ff:00:00' } },
    };
    render(
      <DeviceRuleItem
        showType="ruleOut"
        item={item}
        showBackgroundState={showBackgroundState}
        widthDevice={150}
      />,
      withStore(),
    );
    expect(icon().lightColor).toBe(lightColor);
    expect(tile()).toHaveStyle({ width: 150, height: 150 });
  },
);

test.each([
  ['ruleOut', true],
  [undefined, false],
] as const)('with `showType` %s, the delay is visible on a device tile: %s', (showType, saysWhen) => {
  render(
    <DeviceRuleItem showType={showType} item={{ devid: 'lamp', type: 'LIGHT', traits: [], delay: 5 }} />,
    withStore(),
  );
  expect(!!screen.queryByText('5s')).toBe(saysWhen);
});

test('a device tile says what the device will do, also if it has several actions', () => {
  const [on, off] = [true, false].map((on) => ({
    devid: 'lamp',
    type: 'SWITCH',
    delay: on ? 0 : 300,
    execution: { command: 'OnOff', params: { on } },
    states: { OnOff: { on } },
  }));
  const { rerender } = render(<DeviceRuleItem showType="ruleOut" item={off} />, withStore());
  screen.getByText('Off');
  rerender(<DeviceRuleItem showType="ruleOut" item={on} actions={[off, { ...on, states: undefined }, on]} />);
  screen.getByText('On, Off');
});

test('a device tile uses the colours from its props', () => {
  const onLongPress = jest.fn();
  render(
    <RuleDeviceTile
      deviceName="Lamp"
      backgroundColor="teal"
      iconColor="gold"
      titleColor="silver"
      materialButton={false}
      delayLongPress={500}
      style={{ margin: 4 }}
      onLongPress={onLongPress}
    />,
  );
  expect(tile()).toHaveStyle({ width: 108, backgroundColor: 'teal', margin: 4 });
  expect(icon().color).toBe('gold');
  expect(screen.getByText('Lamp')).toHaveStyle({ color: 'silver' });
  act(() => fireEvent(tile(), 'longPress'));
  expect(onLongPress).toHaveBeenCalledTimes(1);
});
