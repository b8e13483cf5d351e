/*
 * Lays out a page as a navigation bar, one tab with the content, and a footer with an optional
 * hint and the button. The footer is a sibling of the content's scroll view, so it doesn't scroll
 * away. The overlay is drawn last and outside the tab, which is where the backup pages put their
 * progress dialog.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { homeStrings } from '@/strings';
import { Body, ButtonOverlay, CustomNavBar, KeyBoardScroll, SingleTabView } from '@/ui';
import { bottomPadding } from '@/ui/layout';
import { common } from '@/ui/theme';

interface FooterButtonPageProps {
  title: string;
  /** Explains what the button does. */
  hint?: string;
  button: string;
  onPress: () => void;
  isDisabled?: boolean;
  /** Whether the content has its own scroll view. */
  isList?: boolean;
  overlay?: ReactNode;
  /**
   * With `isList` these fill the height above the footer and must scroll by themselves. Otherwise
   * they go into a `KeyBoardScroll` with 16 of padding and gaps.
   */
  children: ReactNode;
}

/** A page with a single action, whose button is always visible at the bottom. */
export const FooterButtonPage = ({
  title,
  hint,
  button,
  onPress,
  isDisabled,
  isList,
  overlay,
  children,
}: FooterButtonPageProps) => (
  <Body rightImage paddingLeft={false}>
    <CustomNavBar title={title} />
    <SingleTabView tabLabel={homeStrings.info}>
      {isList ? (
        <View style={styles.list}>{children}</View>
      ) : (
        <KeyBoardScroll keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
          {children}
        </KeyBoardScroll>
      )}
      <View style={styles.footer}>
        {!!hint && <Text style={styles.hint}>{hint}</Text>}
        <ButtonOverlay title={button} disable={isDisabled} onPress={onPress} style={styles.button} />
      </View>
    </SingleTabView>
    {overlay}
  </Body>
);

const palette = common();

/**
 * `flex: 1` bounds the height of a list, so that it scrolls within the page instead of pushing the
 * footer out.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  page: { gap: 16, padding: 16 },
  footer: {
    alignItems: 'center',
    gap: 12,
    padding: 16,
    paddingBottom: bottomPadding,
    borderTopWidth: 1,
    borderTopColor: palette.TABVIEW_SEPARATOR_COLOR,
  },
  button: { width: '100%' },
  hint: { textAlign: 'center', fontSize: palette.FONT_SIZE_CONTENT, color: palette.COLOR_TEXT_NORMAL },
});
