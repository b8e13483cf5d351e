import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet } from 'react-native';
import { homeStrings } from '@/strings';
import { Body, ButtonOverlay, CustomNavBar, KeyBoardScroll, SingleTabView } from '@/ui';
import { isTablet } from '@/ui/layout';
import { windowSize } from '@/ui/screenSize';

/** The only type of home. */
export const VILLA_HOME_TYPE = 1;

interface HomeFormPageProps {
  title: string;
  back?: boolean;
  onLeft?: () => void;
  renderRight?: () => ReactNode;
  /** Button at the bottom of the form. */
  button: { title: string; backgroundColor: ColorValue; color?: ColorValue; onPress: () => void };
  children: ReactNode;
}

export const HomeFormPage = ({ button, children, ...bar }: HomeFormPageProps) => (
  <Body paddingLeft={false}>
    <CustomNavBar {...bar} />
    <SingleTabView tabLabel={homeStrings.info}>
      <KeyBoardScroll contentContainerStyle={styles.form}>
        {children}
        <ButtonOverlay {...button} style={styles.button} />
      </KeyBoardScroll>
    </SingleTabView>
  </Body>
);

const styles = StyleSheet.create({
  // On tablets, the form for a new home has the whole window, and the form for an existing home has half of it. The
  // maximum width makes both forms equally wide.
  form: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: isTablet ? windowSize.width / 2 : undefined,
    gap: 16,
    padding: 16,
    paddingBottom: 32,
  },
  button: { width: '100%' },
});
