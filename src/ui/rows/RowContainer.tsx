import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { insetFocusRing } from '../press/focusRing';
import { PressArea, type PressAreaProps } from '../press/PressArea';
import { useSwipeAccessibilityActions } from '../press/swipeActions';
import { ROW_PADDING } from './rowGeometry';

interface RowContainerProps {
  children: ReactNode;
  style: StyleProp<ViewStyle>;
  disable?: boolean;
  materialButton: boolean;
  onPress?: () => void;
  /**
   * A control with presses of its own. It is rendered beside the pressable part, because screen readers can't reach a
   * button inside a button.
   */
  control?: ReactNode;
  role?: PressAreaProps['role'];
  isCurrent?: boolean;
  'aria-checked'?: boolean;
}

/** The surface of a row. It is pressable if there is an `onPress`. */
export function RowContainer({
  children,
  style,
  disable,
  materialButton,
  onPress,
  control,
  ...state
}: RowContainerProps) {
  const swipeActions = useSwipeAccessibilityActions();
  const isPressable = !disable && !!onPress;
  const press = { feedback: materialButton ? 'ripple' : 'fade', onPress, ...state } as const;
  if (isPressable && !control) {
    return (
      <PressArea {...press} style={[style, insetFocusRing]}>
        {children}
      </PressArea>
    );
  }
  // If nothing in the row takes a screen reader's focus, the row itself does, and offers its swipe buttons as actions.
  const accessibilityProps = !isPressable &&
    !control &&
    swipeActions.accessibilityActions && { accessible: true, ...swipeActions };
  return (
    <View {...accessibilityProps} style={style}>
      {isPressable ? (
        <PressArea {...press} style={styles.besideControl}>
          {children}
        </PressArea>
      ) : (
        children
      )}
      {control}
    </View>
  );
}

const styles = StyleSheet.create({
  besideControl: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    // Extends the pressable part over the row's own padding.
    marginVertical: -ROW_PADDING,
    paddingVertical: ROW_PADDING,
    ...insetFocusRing,
  },
});
