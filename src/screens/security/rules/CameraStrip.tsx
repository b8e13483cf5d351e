import { StyleSheet, Text, View } from 'react-native';
import { navigation } from '@/handles/navigation';
import { useAppSelector } from '@/store/hooks';
import { getAllCameras } from '@/store/selectors/homeConfigSelectors';
import { securityStrings } from '@/strings';
import { ButtonLabelBorder, Card } from '@/ui';
import { windowSize } from '@/ui/screenSize';
import { Carousel } from '@/ui/sliders/Carousel';
import { common, imgs } from '@/ui/theme';

const WIDTH = windowSize.width - 64;
const HEIGHT = (WIDTH * 9) / 16;

/** Phones: the home's cameras below its security rules. */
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
        itemHeight={HEIGHT}
        renderItem={(index) => (
          <Card
            width={WIDTH}
            height={HEIGHT}
            imageSource={imgs().defaultImageRoom}
            accessibilityLabel={cameras[index].name}
            onPress={() => navigation.open('playCamera', { camera: cameras[index] })}
          >
            <Text numberOfLines={1} style={styles.name}>
              {cameras[index].name}
            </Text>
          </Card>
        )}
      />
    </View>
  );
}

const palette = common();
const styles = StyleSheet.create({
  // As wide as the window, in a list that keeps to its margins.
  strip: { marginTop: 16, marginHorizontal: -16, gap: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  title: { flex: 1, color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_TITLE },
  name: { margin: 8, color: 'white', fontSize: palette.FONT_SIZE_CONTENT },
});
