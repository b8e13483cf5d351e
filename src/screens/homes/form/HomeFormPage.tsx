import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { homeStrings } from '@/strings';
import { Body, CustomNavBar, KeyBoardScroll, SingleTabView } from '@/ui';

interface HomeFormPageProps {
  title: string;
  back?: boolean;
  onLeft?: () => void;
  renderRight?: () => ReactNode;
  children: ReactNode;
}

export const HomeFormPage = ({ children, ...bar }: HomeFormPageProps) => (
  <Body paddingLeft={false}>
    <CustomNavBar {...bar} />
    <SingleTabView tabLabel={homeStrings.info}>
      <KeyBoardScroll contentContainerStyle={styles.form}>{children}</KeyBoardScroll>
    </SingleTabView>
  </Body>
);

const styles = StyleSheet.create({ form: { gap: 16, padding: 16, paddingBottom: 32 } });
