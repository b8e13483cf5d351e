import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

/** How a key differs from the others. */
export interface KeyLook {
  iconSize?: number;
  widthButton?: number;
  backgroundColor?: string;
  buttonStyle?: ViewStyle;
}

export type RenderKey = (id: string, look?: KeyLook) => ReactNode;

/** A key, with the size of its picture and its colour where those aren't the usual ones. */
export type Place = readonly [id: string, iconSize?: number, backgroundColor?: string];

export const POWER_RED = '#FF3B30';

interface KeyRowProps {
  places: readonly Place[];
  renderKey: RenderKey;
  /** What ends the row. */
  children?: ReactNode;
}

export const KeyRow = ({ places, renderKey, children }: KeyRowProps) => (
  <View style={styles.row}>
    {places.map(([id, iconSize, backgroundColor]) => (
      <Fragment key={id}>{renderKey(id, { iconSize, backgroundColor })}</Fragment>
    ))}
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
});
