import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { PressArea } from '../press/PressArea';

interface RowSurfaceProps {
  children: ReactNode;
  style: StyleProp<ViewStyle>;
  disable?: boolean;
  materialButton: boolean;
  onPress?: () => void;
}

/** A row's own band: pressable when there is something to do. */
export function RowSurface({ children, style, disable, materialButton, onPress }: RowSurfaceProps) {
  if (disable || !onPress) return <View style={style}>{children}</View>;
  return (
    <PressArea feedback={materialButton ? 'ripple' : 'fade'} onPress={onPress} style={style}>
      {children}
    </PressArea>
  );
}
