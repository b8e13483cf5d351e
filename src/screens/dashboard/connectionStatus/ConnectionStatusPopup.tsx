import { Image, StyleSheet, Text, View } from 'react-native';
import { overlays } from '@/handles/overlays';
import { logsChangeType } from '@/store/actions/configActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useDeveloperTaps } from '@/store/useDeveloperTaps';
import { dashboardStrings } from '@/strings';
import { ButtonIcon } from '@/ui';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { uiStrings } from '@/ui/uiStrings';
import { describeConnections, getConnectionPicture } from './connectionPicture';
import { connectRemoteLog } from './connectRemoteLog';
import { useHomeConnections } from './useHomeConnections';

const MAX_TAP_MS = 150;
const LONG_PRESS_MS = 2000;

/** Shows the connections between phone, cloud and hub. Hidden gestures on its title control the developers' log. */
export function ConnectionStatusPopup() {
  const dispatch = useAppDispatch();
  const connections = useHomeConnections();
  const isLocalLog = useAppSelector(({ config }) => config.localhost);
  const taps = useDeveloperTaps(MAX_TAP_MS, connectRemoteLog);
  return (
    <View style={styles.popup}>
      <View style={styles.header}>
        <View style={styles.side}>
          {isLocalLog && (
            <View style={styles.marker}>
              <View style={styles.markerDot} />
            </View>
          )}
        </View>
        <PressArea
          feedback="fade"
          activeOpacity={1}
          role="heading"
          {...taps}
          delayLongPress={LONG_PRESS_MS}
          onLongPress={() => dispatch(logsChangeType())}
          style={styles.titleArea}
        >
          <Text numberOfLines={1} style={styles.title}>
            {dashboardStrings.statusConnect}
          </Text>
        </PressArea>
        <View style={styles.side}>
          <ButtonIcon
            iconName="clear"
            accessibilityLabel={uiStrings.close}
            size={24}
            iconColor={palette.DEVICE_TEXT_COLOR_ACTIVE}
            onPress={() => overlays.LearnIr?.close()}
          />
        </View>
      </View>
      <Image source={getConnectionPicture(connections)} style={styles.picture} />
      <Text style={styles.text}>{describeConnections(connections)}</Text>
    </View>
  );
}

const palette = common();
const styles = StyleSheet.create({
  popup: {
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: palette.BACKGROUND_COLOR_PANNEL,
    boxShadow: '0 4px 12px rgba(0, 0, 0, 0.4)',
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    backgroundColor: palette.BACKGROUND_COLOR_BUTTON_ACTIVE,
  },
  side: { width: 44, alignItems: 'center' },
  marker: { width: 24, height: 12, alignItems: 'center', justifyContent: 'center', backgroundColor: 'red' },
  markerDot: { width: 6, height: 6, borderRadius: 3, backgroundColor: 'skyblue' },
  titleArea: { flex: 1, height: '100%', justifyContent: 'center' },
  title: {
    color: palette.DEVICE_TEXT_COLOR_ACTIVE,
    fontSize: palette.FONT_SIZE_TITLE,
    fontWeight: palette.FONT_WEIGHT_HEADER,
    textAlign: 'center',
    userSelect: 'none',
  },
  picture: { alignSelf: 'center', width: 200, height: 200, marginVertical: 16 },
  text: {
    marginBottom: 24,
    paddingHorizontal: 16,
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_TITLE,
    lineHeight: 1.5 * palette.FONT_SIZE_TITLE,
    textAlign: 'center',
  },
});
