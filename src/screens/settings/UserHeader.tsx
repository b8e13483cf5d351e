/*
 * Shows the signed-in user's picture, name and email address from the config slice, above the
 * settings tabs. The display name is worked out once and serves both the heading and the initials
 * that stand in for a missing picture.
 */
import { StyleSheet, Text, View } from 'react-native';
import { navigation } from '@/handles/navigation';
import { useAppSelector } from '@/store/hooks';
import type { UserInfo } from '@/store/slices/config';
import { settingStrings } from '@/strings';
import { Avatar } from '@/ui';
import { portraitBar, ribbonWidth } from '@/ui/bars/barHeight';
import { common } from '@/ui/theme';

export function UserHeader() {
  const user = useAppSelector(({ config }) => config.userInfo);
  const name = getDisplayName(user);
  // The avatar gets either a picture or initials, never both. An empty avatar counts as missing,
  // and the name 'Anna' then gives 'AN'.
  return (
    <View style={styles.header}>
      <Avatar
        imageSource={user.avatar || undefined}
        name={user.avatar ? undefined : name.slice(0, 2).toUpperCase()}
        cacheImage
        accessibilityLabel={settingStrings.accountInfo}
        onPress={() => navigation.open('userInfo')}
      />
      <View style={styles.texts}>
        <Text role="heading" numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text numberOfLines={1} style={styles.email}>
          {user.email}
        </Text>
      </View>
    </View>
  );
}

const getDisplayName = ({ name, email, phone }: UserInfo): string =>
  name || email?.split('@')[0] || String(phone ?? '');

/**
 * Read once when the module loads, so the styles below keep the colours and sizes of that moment.
 */
const palette = common();

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingTop: portraitBar.paddingTop + 16,
    paddingLeft: 16,
    paddingRight: 16 + ribbonWidth,
  },
  texts: { flex: 1, gap: 4 },
  name: {
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_HEADER,
    fontWeight: palette.FONT_WEIGHT_HEADER,
  },
  email: { color: palette.COLOR_TEXT_ACTIVE, fontSize: palette.FONT_SIZE_CONTENT },
});
