/*
 * Renders an icon tile and two lines of text as siblings in a fragment. The parent has to supply
 * the row that places them side by side, as the press area in CompactPlayer does.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/ui';
import { common } from '@/ui/theme';

/** Title of a track with a second line below, for lists and the player's bar. */
export const TrackName = ({ title, subtitle }: { title: string; subtitle: string }) => (
  <>
    <View style={styles.tile}>
      <Icon name="music-note" size={24} color={palette.COLOR_ICON_NORMAL} />
    </View>
    <View style={styles.texts}>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <Text numberOfLines={1} style={styles.subtitle}>
        {subtitle}
      </Text>
    </View>
  </>
);

const palette = common();

/**
 * The texts take the width that the tile leaves, so a long title is cut off at the end of its
 * single line.
 */
const styles = StyleSheet.create({
  tile: {
    width: 48,
    height: 48,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.CARD_BACKGROUND_COLOR,
  },
  texts: { flex: 1, gap: 4 },
  title: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_TITLE },
  subtitle: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_CONTENT, opacity: 0.7 },
});
