import type { ReactNode } from 'react';
import { Animated, Keyboard } from 'react-native';
import type { AnimatedViewStyle } from '../motion/animation';
import { PressArea } from '../press/PressArea';

interface ButtonBaseProps {
  children: ReactNode;
  style: AnimatedViewStyle;
  disable: boolean;
  onPress?: () => void;
  hitSlop?: number;
}

/** Base of all filled buttons. A press closes the keyboard first. A disabled button is a plain view. */
export function ButtonBase({ children, style, disable, onPress, hitSlop }: ButtonBaseProps) {
  if (disable) {
    return (
      <Animated.View accessible role="button" aria-disabled style={style}>
        {children}
      </Animated.View>
    );
  }
  const press = () => {
    Keyboard.dismiss();
    onPress?.();
  };
  return (
    <PressArea onPress={press} style={style} hitSlop={hitSlop}>
      {children}
    </PressArea>
  );
}
