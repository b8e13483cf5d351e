/*
 * Draws a home as a picture card with a caption: its name and connection state on one line, its
 * domain and hub address below. It keeps no state and leaves the press to its owner. The colours
 * come from the theme and are read once, when the module loads.
 */
import { StyleSheet, Text, View } from 'react-native';
import { isFlagSet } from '@/store/slices/masterHub';
import type { HomeRecord } from '@/store/types';
import { homeStrings } from '@/strings';
import { Card } from '@/ui';
import { common, imgs } from '@/ui/theme';
import { getMasterHubMac } from './getMasterHubMac';

interface HomeCardProps {
  home: HomeRecord;
  onPress: () => void;
}

export function HomeCard({ home, onPress }: HomeCardProps) {
  const isOnline = isFlagSet(home.is_connect);
  // May be empty, in which case the address is left out of the caption. The domain line is shown
  // regardless, with nothing after its label if the home has no domain.
  const mac = getMasterHubMac(home);
  // An empty avatar becomes undefined and turns caching off, so an empty string is never passed on
  // as a picture source. The online state is given as a word as well as a colour, so it can be
  // read without telling the colours apart.
  return (
    <Card
      imageSource={home.avatar || undefined}
      cacheImage={!!home.avatar}
      defaultImageSource={imgs().listhome_bedroom}
      onPress={onPress}
    >
      <View style={styles.caption}>
        <View style={styles.line}>
          <Text numberOfLines={2} style={styles.name}>
            {home.name}
          </Text>
          <View
            style={[
              styles.dot,
              { backgroundColor: isOnline ? palette.STATUS_ONLINE_COLOR : palette.STATUS_OFFLINE_COLOR },
            ]}
          />
          <Text style={styles.fact}>{isOnline ? homeStrings.online : homeStrings.offline}</Text>
        </View>
        <View style={styles.facts}>
          <Text numberOfLines={1} style={styles.fact}>
            {`${homeStrings.dns}: ${home.domain ?? ''}`}
          </Text>
          {!!mac && <Text style={styles.fact}>{`${homeStrings.mac}: ${mac}`}</Text>}
        </View>
      </View>
    </Card>
  );
}

/**
 * Must stand above the styles, which read it while the module loads. The component can use it from
 * further up, because it runs later.
 */
const palette = common();

/**
 * The caption is stretched between the left and right edges. `flex: 1` gives the name all the
 * space that the dot and the state leave, which pushes them to the right edge.
 */
const styles = StyleSheet.create({
  caption: { position: 'absolute', right: 16, bottom: 12, left: 16, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center' },
  name: {
    flex: 1,
    marginRight: 8,
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_HEADER,
    fontWeight: palette.FONT_WEIGHT_HEADER,
  },
  // Wraps, because large text needs a line for each fact.
  facts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 8 },
  // The white border makes the dot visible on any picture.
  dot: { width: 10, height: 10, borderRadius: 5, borderWidth: 1, borderColor: 'white', marginRight: 6 },
  fact: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_SMALL },
});
