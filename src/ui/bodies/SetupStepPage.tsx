import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, ScrollView, StyleSheet, Text, View } from 'react-native';
import { CustomNavBar } from '../bars/CustomNavBar';
import { bottomPadding } from '../layout';
import { common } from '../theme';
import { Body } from './Body';

interface SetupStepPageProps {
  title: string;
  text: string;
  picture?: ImageSourcePropType;
  back?: boolean;
  onLeft?: () => void;
  /** The buttons. They stay visible below the scrolling content. */
  children: ReactNode;
}

/** One step of a set-up: instructions, and buttons that lead to the next step. */
export const SetupStepPage = ({ title, text, picture, back, onLeft, children }: SetupStepPageProps) => (
  <Body rightImage paddingLeft={false}>
    <CustomNavBar title={title} back={back} onLeft={onLeft} />
    <ScrollView style={styles.full} contentContainerStyle={styles.page}>
      <Text style={[styles.text, !!picture && styles.overPicture]}>{text}</Text>
      {!!picture && (
        <View style={styles.frame}>
          <Image source={picture} resizeMode="contain" style={styles.picture} />
        </View>
      )}
    </ScrollView>
    <View style={styles.buttons}>{children}</View>
  </Body>
);

const palette = common();

const styles = StyleSheet.create({
  full: { flex: 1 },
  page: { alignItems: 'center', gap: 16, padding: 16 },
  text: {
    maxWidth: 560,
    fontSize: palette.FONT_SIZE_TITLE,
    color: palette.COLOR_TEXT_NORMAL,
  },
  overPicture: { textAlign: 'center' },
  frame: { width: '100%', maxWidth: 560, aspectRatio: 3 / 2 },
  // Without `width` and `height`, a bundled picture keeps its own size.
  picture: { width: '100%', height: '100%' },
  buttons: { alignItems: 'center', gap: 8, padding: 16, paddingBottom: bottomPadding },
});
