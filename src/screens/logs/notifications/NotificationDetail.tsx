/*
 * Draws the content of the notification dialog: a header with a close button above a scrolling
 * page with the name, the body and any attached images. The width is computed by an exported
 * function, so that the code opening the dialog can give it the same width as this content.
 * Closing goes through the LearnIr overlay, which must therefore be the one that shows the dialog.
 */
import { Dimensions, ScrollView, StyleSheet, Text, View } from 'react-native';
import { overlays } from '@/handles/overlays';
import { CachedImage } from '@/platform/views/CachedImage';
import type { NotificationRecord } from '@/store/slices/notifi';
import { dashboardStrings } from '@/strings';
import { ButtonIcon } from '@/ui';
import { common } from '@/ui/theme';
import { uiStrings } from '@/ui/uiStrings';

const MAX_WIDTH = 420;
/** Height that the dialog leaves free: the sum of the spaces above and below it. */
const VERTICAL_MARGINS = 82;
/**
 * Leaves 24 free beside the dialog, up to the maximum: a window 360 wide gives 336, and one 800
 * wide gives 420.
 */
export const getNotificationWidth = (): number => Math.min(Dimensions.get('window').width - 24, MAX_WIDTH);

/** A notification in full, as the content of a dialog. */
export function NotificationDetail({ item }: { item: NotificationRecord }) {
  const width = getNotificationWidth();
  // The height is limited, not fixed: in a window 800 high the box can grow to 718, and longer
  // content scrolls. Images get a 16:9 frame, so a width of 336 gives a height of 189. The URL is
  // the key, so it has to be unique within a notification.
  return (
    <View style={[styles.box, { width, maxHeight: Dimensions.get('window').height - VERTICAL_MARGINS }]}>
      <View style={styles.header}>
        <View style={styles.gap} />
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {dashboardStrings.notifiDetail}
        </Text>
        <ButtonIcon
          iconName="clear"
          size={24}
          iconColor={palette.COLOR_TEXT_ACTIVE_ROW}
          accessibilityLabel={uiStrings.close}
          onPress={() => overlays.LearnIr?.close()}
        />
      </View>
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <Text style={styles.name}>{item.name}</Text>
        <Text style={styles.body}>{item.body}</Text>
        {item.attach?.map((url) => (
          <View key={url} style={{ width, height: (width * 9) / 16 }}>
            <CachedImage source={{ uri: url }} style={StyleSheet.absoluteFill} />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const palette = common();

/**
 * `page` must not grow, or a ScrollView would take up free height below a short text. The empty
 * `gap` balances the close button, which keeps the title near the middle.
 */
const styles = StyleSheet.create({
  box: { borderRadius: 12, overflow: 'hidden' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 44,
    backgroundColor: palette.BACKGROUND_COLOR_BUTTON_ACTIVE,
  },
  gap: { width: 32 },
  title: {
    flexShrink: 1,
    color: palette.COLOR_TEXT_ACTIVE_ROW,
    fontSize: palette.FONT_SIZE_TITLE,
    fontWeight: '500',
  },
  page: { flexGrow: 0, minHeight: 100 },
  content: { gap: 4, paddingVertical: 16 },
  name: {
    paddingHorizontal: 16,
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_TITLE,
    fontWeight: palette.FONT_WEIGHT_HEADER,
  },
  body: {
    paddingHorizontal: 16,
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_CONTENT,
  },
});
