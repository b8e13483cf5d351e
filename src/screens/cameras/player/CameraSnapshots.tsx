/*
 * Shows a camera's snapshots as a carousel and opens the tapped one in a full viewer. The
 * addresses come from the camera's state in the store, and the section disappears when there are
 * none.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { getStateCamera } from '@/store/selectors/cameraSelectors';
import type { CameraRecord } from '@/store/types';
import { cameraStrings } from '@/strings';
import { Card } from '@/ui';
import { isTablet } from '@/ui/layout';
import { PictureViewer } from '@/ui/pictures/PictureViewer';
import { paneWidth } from '@/ui/screenSize';
import { Carousel } from '@/ui/sliders/Carousel';
import { common } from '@/ui/theme';

const HEIGHT = 240;
const MARGIN = 16;
/**
 * A phone leaves 4 margins, so 390 gives 326; a tablet leaves 2.
 */
const itemWidth = paneWidth - (isTablet ? 2 : 4) * MARGIN;

/** The pictures that the camera has taken by itself. A tap enlarges one. */
export function CameraSnapshots({ camera }: { camera?: CameraRecord }) {
  const urls = useAppSelector((state) => getStateCamera(state, { camera })?.CameraSnapshot?.urls);
  // Undefined means closed. Index 0 is a valid picture, so the check below must not test for
  // truthiness.
  const [openedIndex, setOpenedIndex] = useState<number>();
  // Drops entries that aren't text. The carousel and the viewer both use this filtered list, so an
  // index means the same picture in each.
  const pictures = Array.isArray(urls) ? urls.filter((url) => typeof url === 'string') : [];
  // Has to stay below the hooks, which must run on every render.
  if (pictures.length === 0) return null;
  return (
    <View style={styles.section}>
      <Text role="heading" style={styles.title}>
        {cameraStrings.snapshot}
      </Text>
      <View style={styles.strip}>
        <Carousel
          count={pictures.length}
          width={paneWidth}
          itemWidth={itemWidth}
          itemHeight={HEIGHT}
          renderItem={(index) => (
            <Card
              width={itemWidth}
              height={HEIGHT}
              imageSource={{ uri: pictures[index] }}
              cacheImage
              gradientOverlay={false}
              accessibilityLabel={`${cameraStrings.snapshot} ${index + 1}`}
              onPress={() => setOpenedIndex(index)}
              style={styles.picture}
            />
          )}
        />
      </View>
      {openedIndex !== undefined && (
        <PictureViewer
          urls={pictures}
          initialIndex={openedIndex}
          label={cameraStrings.snapshot}
          onClose={() => setOpenedIndex(undefined)}
        />
      )}
    </View>
  );
}

const palette = common();
/**
 * The strip's negative margin cancels the page's padding of 16, so the carousel can span the whole
 * pane.
 */
const styles = StyleSheet.create({
  section: { gap: 12 },
  title: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_TITLE },
  strip: { marginHorizontal: -MARGIN },
  picture: { borderRadius: 12 },
});
