import { common } from '../theme';
import { RowLine, type RowProps } from './Row';
import { Switch, type SwitchProps } from './Switch';

/** All props are also passed to the `Switch`, where they override the defaults of `RowSwitch`, such as its colours. */
interface RowSwitchProps extends RowProps, Partial<Omit<SwitchProps, 'checked' | 'onPress'>> {
  isCheck?: boolean;
  /** Locks the switch; a press on it still runs `switchOnPress`. */
  switchDisable?: boolean;
  switchOnPress?: () => void;
  /** Leaves out the switch. */
  disableSwitch?: boolean;
}

const palette = common();

/** A row with a switch at its right. While the row is disabled, the switch still works. */
export const RowSwitch = (props: RowSwitchProps) => (
  <RowLine
    {...props}
    grows
    control={
      !props.disableSwitch && (
        <Switch
          onColor={palette.SWITCH_ACTIVE_COLOR}
          thumbOnColor={palette.SWITCH_THUMB_ON_COLOR}
          accessibilityLabel={props.leftTitle}
          disabled={props.switchDisable}
          {...props}
          checked={props.isCheck}
          onPress={props.switchOnPress}
        />
      )
    }
  />
);
