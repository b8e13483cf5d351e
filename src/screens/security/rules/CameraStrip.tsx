import { StyleSheet, Text, View } from 'react-native';
import { CameraCard } from '@/cards/cameras/CameraCard';
import { navigation } from '@/handles/navigation';
import { useAppSelector } from '@/store/hooks';
import { getAllCameras } from '@/store/selectors/homeConfigSelectors';
import { securityStrings } from '@/strings';
import { ButtonLabelBorder } from '@/ui';
import { windowSize } from '@/ui/screenSize';
import { Carousel } from '@/ui/sliders/Carousel';
import { common } from '@/ui/theme';

const WIDTH = windowSize.width - 64;
/** If the home has more cameras than this, only the middle one in the strip plays. Otherwise all visible ones play. */
const MAX_SIMULTANEOUS_STREAMS = 3;

/** Strip with the home's cameras, shown below the security rules on phones. */
export function CameraStrip() {
  const cameras = useAppSelector(getAllCameras);
  if (cameras.length === 0) return null;
  return (
    <View style={styles.strip}>
      <View style={styles.heading}>
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {securityStrings.allCamera}
        </Text>
        <ButtonLabelBorder
          title={securityStrings.showAll}
          onPress={() => navigation.open('tableListCamera')}
        />
      </View>
      <Carousel
        count={cameras.length}
        width={windowSize.width}
        itemWidth={WIDTH}
        itemHeight={(WIDTH * 9) / 16}
        renderItem={(index, distance) => (
          <CameraCard
            camera={cameras[index]}
            width={WIDTH}
            isLive={distance <= (cameras.length > MAX_SIMULTANEOUS_STREAMS ? 0 : 1)}
          />
        )}
      />
    </View>
  );
}

const palette = common();
const styles = StyleSheet.create({
  // As wide as the window, although the list around it has margins.
  strip: { marginTop: 16, marginHorizontal: -16, gap: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  title: { flex: 1, color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_TITLE },
});
