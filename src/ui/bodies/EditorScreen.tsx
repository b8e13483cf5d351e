import { Children, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { commonStrings } from '@/strings/commonStrings';
import { CustomNavBar } from '../bars/CustomNavBar';
import { ButtonLabelBorder, ButtonOverlay } from '../buttons';
import { useUnsavedWarning } from '../editing/unsavedChanges';
import { KeyBoardScroll } from '../keyboard/KeyBoardScroll';
import { isTablet, tabbarHeightContain } from '../layout';
import { windowSize } from '../screenSize';
import { SingleTabView } from '../tabViews';
import { common } from '../theme';
import { Body } from './Body';

interface EditorScreenProps {
  title?: string;
  tabLabel?: string;
  /** Called by the "Done" button, which is only shown if this is set. */
  onDone?: () => void;
  /** Whether the user hasn't changed anything yet. Disables "Done". */
  isUnchanged?: boolean;
  /** Whether leaving the screen would lose changes. By default this is derived from `isUnchanged`. */
  isUnsaved?: boolean;
  /** Whether there is a back button. False for the first screen of a pane. */
  hasBack?: boolean;
  /** Called by the back button instead of closing the screen. */
  onBack?: () => void;
  /** Replaces the "Done" button. */
  renderRight?: () => ReactNode;
  /** Set this to false while the user drags something on the page. */
  isScrollEnabled?: boolean;
  onScroll?: () => void;
  /** Set if the content is a list, which has its own scroll view. */
  isList?: boolean;
  /**
   * Set if the screen fills a tablet's window, without the tab bar or a second pane. The content is then a column in
   * the middle.
   */
  fillsWindow?: boolean;
  /** Sheets and pickers, rendered over the page. */
  overlay?: ReactNode;
  children?: ReactNode;
}

/** A screen for editing settings, with one tab as its heading and a "Done" button that applies the changes. */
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
  overlay,
  children,
}: EditorScreenProps) {
  useUnsavedWarning(isUnsaved);
  return (
    <Body paddingLeft={!fillsWindow}>
      <CustomNavBar title={title} back={hasBack} onLeft={onBack} renderRight={renderRight} />
      <SingleTabView tabLabel={tabLabel} styleContent={fillsWindow && styles.column}>
        {isList ? (
          children
        ) : (
          <KeyBoardScroll
            scrollEnabled={isScrollEnabled}
            keyboardShouldPersistTaps="handled"
            onScrollBeginDrag={onScroll}
            contentContainerStyle={styles.page}
          >
            {children}
          </KeyBoardScroll>
        )}
      </SingleTabView>
      {overlay}
    </Body>
  );
}

/** Groups rows that belong together. */
export const RowGroup = ({ children }: { children?: ReactNode }) =>
  Children.toArray(children).length > 0 && <View style={styles.block}>{children}</View>;

/** Delete button at the bottom of a page. Its dark background keeps the red text readable over a picture. */
export const DeleteButton = (props: { title: string; onPress: () => void; style?: StyleProp<ViewStyle> }) => (
  <ButtonOverlay color={common().COLOR_TEXT_DANGER} backgroundColor="rgba(0, 0, 0, 0.5)" {...props} />
);

/** Bottom padding of scrolling content. On phones it keeps the end of the content above the tab bar. */
export const tabBarPadding = 16 + (isTablet ? 0 : tabbarHeightContain);

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 16, padding: 16, paddingBottom: tabBarPadding },
  column: { alignSelf: 'center', width: '100%', maxWidth: isTablet ? windowSize.width / 2 : undefined },
  block: { borderRadius: 10, overflow: 'hidden' },
});
