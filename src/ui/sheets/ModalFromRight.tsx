import type { ReactNode, Ref } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { PanePositionContext } from '../panes/panePosition';
import { screenSize } from '../screenSize';
import { common } from '../theme';
import { SlideModal } from './SlideModal';
import { type SheetHandle, useSheet } from './useSheet';

const palette = common();

interface ModalFromRightProps {
  ref?: Ref<SheetHandle>;
  /** Name of the sheet for screen readers. */
  label: string | undefined;
  widthContent?: number;
  backgroundColor?: ColorValue;
  isOpen?: boolean;
  onHide?: () => void;
  children?: ReactNode;
}

const panePosition = { side: 'right', hasBackButton: true, isInOverlay: true } as const;
const defaultColor = palette.BACKGROUND_GRADIENT2;

/** Side sheet at the right edge of a tablet. The rest of the screen is blurred. */
export function ModalFromRight({
  widthContent = screenSize.width / 2,
  backgroundColor = defaultColor,
  label,
  children,
  ...sheet
}: ModalFromRightProps) {
  const { isShown, hide } = useSheet(sheet);
  return (
    <SlideModal isOpen={isShown} label={label} from="right" margin={0} blursScreen onClose={hide}>
      <View style={styles.row}>
        <View style={{ width: widthContent, backgroundColor }}>
          <PanePositionContext value={panePosition}>{children}</PanePositionContext>
        </View>
      </View>
    </SlideModal>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', justifyContent: 'flex-end', pointerEvents: 'box-none' },
});
