import { Children, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { commonStrings } from '@/strings/commonStrings';
import { CustomNavBar } from '../bars/CustomNavBar';
import { ButtonLabelBorder, ButtonOverlay } from '../buttons';
import { HoldScroll } from '../drag/steadyGround';
import { KeyBoardScroll } from '../keyboard/KeyBoardScroll';
import { isTablet, tabbarHeightContain } from '../layout';
import { useUnsaved } from '../panes/unsaved';
import { windowSize } from '../screenSize';
import { SingleTabView } from '../tabViews';
import { common } from '../theme';
import { Body } from './Body';

interface EditorScreenProps {
  title?: string;
  tabLabel?: string;
  /** Without it there is no button "Done". */
  onDone?: () => void;
  /** The user hasn't changed anything yet. */
  isUnchanged?: boolean;
  /** For editors that can be saved before anything was changed. */
  isUnsaved?: boolean;
  /** False for the first screen of a pane. */
  hasBack?: boolean;
  /** In place of closing the screen. */
  onBack?: () => void;
  /** In place of the button "Done". */
  renderRight?: () => ReactNode;
  /** False while something on the page is being dragged. */
  isScrollEnabled?: boolean;
  onScroll?: () => void;
  /** The content scrolls by itself, as lists do. */
  isList?: boolean;
  /** Tablets show it without the tab bar, and with no pane beside it: it is a column in the middle. */
  fillsWindow?: boolean;
  /** Sheets and pickers that lie over the page. */
  over?: ReactNode;
  children?: ReactNode;
}

/** A page of settings under one tab, with a way to take them over. */
export function EditorScreen({
  title,
  tabLabel,
  onDone,
  isUnchanged,
  isUnsaved = isUnchanged === false,
  hasBack = true,
  onBack,
  renderRight = onDone &&
    (() => <ButtonLabelBorder title={commonStrings.done} disable={isUnchanged} onPress={onDone} />),
  isScrollEnabled = true,
  onScroll,
  isList = false,
  fillsWindow = false,
  over,
  children,
}: EditorScreenProps) {
  useUnsaved(isUnsaved);
  const [isHeld, setIsHeld] = useState(false);
  return (
    <Body paddingLeft={!fillsWindow}>
      <CustomNavBar title={title} back={hasBack} onLeft={onBack} renderRight={renderRight} />
      <SingleTabView tabLabel={tabLabel} styleContent={fillsWindow && styles.column}>
        {isList ? (
          children
        ) : (
          <KeyBoardScroll
            scrollEnabled={isScrollEnabled && !isHeld}
            keyboardShouldPersistTaps="handled"
            onScrollBeginDrag={onScroll}
            contentContainerStyle={styles.page}
          >
            <HoldScroll value={setIsHeld}>{children}</HoldScroll>
          </KeyBoardScroll>
        )}
      </SingleTabView>
      {over}
    </Body>
  );
}

/** Rows that belong together. */
export const RowBlock = ({ children }: { children?: ReactNode }) =>
  Children.toArray(children).length > 0 && <View style={styles.block}>{children}</View>;

/** What takes something away, at the foot of a page. Red letters need a dark ground, also over a picture. */
export const DeleteButton = (props: { title: string; onPress: () => void; style?: StyleProp<ViewStyle> }) => (
  <ButtonOverlay color={common().COLOR_TEXT_DANGER} backgroundColor="rgba(0, 0, 0, 0.5)" {...props} />
);

/** Phones: what scrolls ends above the tab bar. */
export const paddingOverTabBar = 16 + (isTablet ? 0 : tabbarHeightContain);

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 16, padding: 16, paddingBottom: paddingOverTabBar },
  column: { alignSelf: 'center', width: '100%', maxWidth: isTablet ? windowSize.width / 2 : undefined },
  block: { borderRadius: 10, overflow: 'hidden' },
});
