import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { navigation } from '@/handles/navigation';
import { ButtonIcon } from '@/ui';
import { portraitBar, ribbonWidth } from '@/ui/bars/barHeight';
import { uiStrings } from '@/ui/uiStrings';
import { colours } from './colours';

interface EngineerPageProps {
  title?: string;
  back?: boolean;
  /** The buttons at the right end of the header. */
  right?: ReactNode;
  /** A dialog that covers the header too. */
  overlay?: ReactNode;
  children?: ReactNode;
}

/** Screen of engineer mode: a header above a white page. */
export const EngineerPage = ({ title, back = true, right, overlay, children }: EngineerPageProps) => (
  <View style={styles.page}>
    <View style={styles.statusBar} />
    <View style={styles.header}>
      {back && (
        <ButtonIcon
          iconName="arrow-back"
          accessibilityLabel={uiStrings.back}
          iconColor={colours.text}
          onPress={navigation.back}
        />
      )}
      <Text role="heading" numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      {right}
    </View>
    <View style={styles.content}>{children}</View>
    {overlay}
  </View>
);

export const HeaderButton = (props: {
  iconName: string;
  accessibilityLabel: string;
  disable?: boolean;
  onPress?: () => void;
}) => <ButtonIcon iconColor={colours.text} {...props} />;

const { height, paddingTop } = portraitBar;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colours.page },
  // Black, because the text in the status bar is white.
  statusBar: { height: paddingTop, backgroundColor: 'black' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    height: height - paddingTop + 8,
    paddingLeft: 4,
    paddingRight: 4 + ribbonWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colours.line,
  },
  // Limits the width on tablets, where the ends of a row would otherwise be too far apart.
  content: { flex: 1, alignSelf: 'center', width: '100%', maxWidth: 720 },
  title: { flex: 1, paddingHorizontal: 10, color: colours.text, fontSize: 17, fontWeight: '600' },
});
