import { StyleSheet } from 'react-native';
import { Icon } from '../Icon';
import { PressArea } from '../press/PressArea';
import { common } from '../theme';
import type { DragHandleProps } from './SortableCell';

const palette = common();

/** Handle for dragging a row of a `SortableList`. For rows that have no press area of their own. */
export const DragHandle = ({
  handleProps,
  accessibilityLabel,
}: {
  handleProps: DragHandleProps;
  accessibilityLabel: string;
}) => (
  <PressArea {...handleProps} accessibilityLabel={accessibilityLabel} style={styles.handle}>
    <Icon name="unfold-more" size={24} color={palette.COLOR_TEXT_NORMAL} />
  </PressArea>
);

const styles = StyleSheet.create({
  handle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    marginRight: -10,
    borderRadius: 22,
    overflow: 'hidden',
    cursor: 'grab' as 'pointer',
  },
});
