import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

export interface KeyStyle {
  iconSize?: number;
  widthButton?: number;
  backgroundColor?: string;
  buttonStyle?: ViewStyle;
}

export type RenderKey = (id: string, style?: KeyStyle) => ReactNode;

/** A key's id, with its icon size and colour if they differ from the defaults. */
export type KeySpec = readonly [id: string, iconSize?: number, backgroundColor?: string];

export const POWER_RED = '#FF3B30';

interface KeyRowProps {
  keys: readonly KeySpec[];
  renderKey: RenderKey;
  /** Content at the end of the row. */
  children?: ReactNode;
}

export const KeyRow = ({ keys, renderKey, children }: KeyRowProps) => (
  <View style={styles.row}>
    {keys.map(([id, iconSize, backgroundColor]) => (
      <Fragment key={id}>{renderKey(id, { iconSize, backgroundColor })}</Fragment>
    ))}
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
});
