import { type ReactNode, type Ref, useState } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { confirmDiscard } from '@/handles/confirmDiscard';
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
  const [panePosition] = useState(() => ({
    side: 'right' as const,
    hasBackButton: true,
    isInOverlay: true,
    unsaved: new Set<string>(),
  }));
  const close = () => (panePosition.unsaved.size > 0 ? confirmDiscard(hide) : hide());
  return (
    <SlideModal isOpen={isShown} label={label} from="right" margin={0} blursScreen onClose={close}>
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
