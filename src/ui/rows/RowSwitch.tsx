import { common } from '../theme';
import { RowLine, type RowProps } from './Row';
import { Switch, type SwitchProps } from './Switch';

/** All props also go to the switch, where they override the row's defaults. */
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
