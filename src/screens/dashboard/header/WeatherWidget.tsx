/*
 * Shows place, temperature, humidity and sky from the weather report in the store. There are three
 * cases: a report fills the widget, a missing report with a weather service set leaves a faded
 * layout without values, and a missing report without a service leaves just a small gap.
 * `SkyPicture` loads the picture for the sky and falls back to an icon.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { settings } from '@/platform/environment/settings';
import { useAppSelector } from '@/store/hooks';
import type { Weather } from '@/store/services/weatherClient';
import { Icon } from '@/ui';
import { common } from '@/ui/theme';

/** The weather at the home, as far as it is known. */
export function WeatherWidget() {
  const report = useAppSelector(({ weather }) => weather as Weather | null);
  // Both values are undefined if there is no report or it has no `main`.
  const { temp, humidity } = report?.main ?? {};
  // Only the first condition is shown. A missing or empty list gives undefined, so the picture
  // uses the default code and the description stays empty.
  const condition = report?.weather?.[0];
  // Without a weather service no data can arrive, so no space is reserved for it.
  if (!report && !settings.weatherUrl) return <View style={styles.none} />;
  // The temperature is compared with undefined so that 0 is still shown. `Math.floor` rounds down:
  // 21.9 becomes 21 and -0.5 becomes -1.
  return (
    <View style={[styles.line, !report && styles.unknown]}>
      <View style={styles.place}>
        <Text numberOfLines={2} style={styles.text}>
          {report?.name as string}
        </Text>
        <Text style={styles.temperature}>{`${temp === undefined ? '' : Math.floor(temp)}˚C`}</Text>
        <View style={styles.humidity}>
          <Icon name="opacity" size={18} color={palette.COLOR_ICON_ACTIVE} />
          <Text style={styles.text}>{`${humidity ?? ''}%`}</Text>
        </View>
      </View>
      <View style={styles.condition}>
        <SkyPicture code={condition?.icon ?? '10d'} />
        <Text numberOfLines={2} style={[styles.text, styles.description]}>
          {condition?.description}
        </Text>
      </View>
    </View>
  );
}

/**
 * Used for the picture and for the cloud, so that the layout keeps its size when one replaces the
 * other.
 */
const PICTURE_SIZE = 64;

/** The weather service's picture, or a plain cloud if it can't be loaded. */
function SkyPicture({ code }: { code: string }) {
  const uri = `${settings.weatherPicturesUrl}/img/w/${code}.png`;
  // Holds the address that failed instead of a plain flag. When `code` changes, the new address
  // differs from it and is tried, while the failed one isn't requested again and again.
  const [failedUri, setFailedUri] = useState<string>();
  return settings.weatherPicturesUrl && failedUri !== uri ? (
    <Image source={{ uri }} resizeMode="contain" onError={() => setFailedUri(uri)} style={styles.picture} />
  ) : (
    <Icon name="cloud" size={PICTURE_SIZE} color={palette.COLOR_ICON_ACTIVE} />
  );
}

const palette = common();
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 24, marginBottom: 16 },
  none: { height: 16 },
  place: { flexShrink: 1 },
  unknown: { opacity: 0.4 },
  description: { textAlign: 'center' },
  text: { minHeight: 18, color: palette.COLOR_TEXT_ACTIVE, fontSize: palette.FONT_SIZE_CONTENT },
  temperature: { color: palette.COLOR_TEXT_NORMAL, fontSize: 48, fontWeight: '300' },
  humidity: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  condition: { maxWidth: '50%', alignItems: 'center' },
  picture: { width: PICTURE_SIZE, height: PICTURE_SIZE },
});
