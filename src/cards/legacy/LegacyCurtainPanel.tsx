import { View } from 'react-native';
import { Icon } from '@/ui/Icon';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { getPanelButtonStyles, type PanelButtonsStyle } from '../kinds/panelButtons';
import { getLevel, type LegacyCardValue } from './LegacyCardValue';
import { LegacyPanel, type LegacyPanelBaseProps } from './LegacyPanel';
import { useControllableValue } from './useControllableValue';

const palette = common();

export const TOP_LEVEL = 6;
const defaultValue: LegacyCardValue = { level: '6', state: 'on' };
const buttons = [
  { name: 'Open', iconName: 'code', state: 'on', step: -1 },
  { name: 'Stop', iconName: 'pause', state: 'stop', step: 0 },
  { name: 'Shut', iconName: 'first-page', state: 'off', step: 1 },
];

interface LegacyCurtainPanelProps extends LegacyPanelBaseProps, PanelButtonsStyle {
  val?: LegacyCardValue;
  /** Whether the buttons send commands. Otherwise they change `val` by one level and call `onChange`. */
  isControl?: boolean;
  onPress?: (value: LegacyCardValue) => void;
  onControl?: (value: LegacyCardValue) => void;
  onChange?: (value: LegacyCardValue) => void;
}

export function LegacyCurtainPanel({
  val = defaultValue,
  isControl = false,
  onPress,
  onControl,
  onChange,
  ...panelProps
}: LegacyCurtainPanelProps) {
  const { value, change } = useControllableValue(val, val, { isControl, onChange });
  const { column, button } = getPanelButtonStyles(panelProps);
  const send = (state: string) => {
    onPress?.({ level: '-1', state });
    onControl?.({ level: '-1', state });
  };
  const edit = ({ state, step }: (typeof buttons)[number]) => {
    const level = String(Math.min(Math.max(getLevel(value) + step, 0), TOP_LEVEL));
    change({ ...value, ...(step ? { level } : { state }) });
  };
  return (
    <LegacyPanel iconName="view-column" statusTitle="Level" {...panelProps}>
      <View style={[column, { gap: 1 }]}>
        {buttons.map((pressed) => {
          const isStop = pressed.state === 'stop';
          return (
            <PressArea
              key={pressed.state}
              accessibilityLabel={pressed.name}
              onPress={() => (isControl ? send(pressed.state) : edit(pressed))}
              style={button(isStop)}
            >
              <Icon
                name={pressed.iconName}
                size={48}
                color={isStop ? palette.STATUS_OFFLINE_COLOR : 'white'}
              />
            </PressArea>
          );
        })}
      </View>
    </LegacyPanel>
  );
}
