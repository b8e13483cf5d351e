import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { changeTypeSourcePlay } from '@/store/actions/speakerActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getNameHC } from '@/store/services/hubName';
import type { PlaySource } from '@/store/slices/speakers';
import { speakerStrings } from '@/strings';
import { Blur } from '@/ui/Blur';
import { useDrag } from '@/ui/drag/useDrag';
import { Icon } from '@/ui/Icon';
import { PressArea } from '@/ui/press/PressArea';
import { windowSize } from '@/ui/screenSize';
import { SlideModal } from '@/ui/sheets/SlideModal';
import { common } from '@/ui/theme';
import { uiStrings } from '@/ui/uiStrings';

interface MusicSourceDrawerProps {
  isOpen: boolean;
  onClose: () => void;
}

const SWIPE_LENGTH = 40;

/** Drawer with the sources of music. Swiping to the left also closes it. */
export function MusicSourceDrawer({ isOpen, onClose }: MusicSourceDrawerProps) {
  const hubs = useAppSelector(({ homeConfig }) => homeConfig.hcs);
  const dispatch = useAppDispatch();
  const { panHandlers, dragStyle } = useDrag({
    axis: 'x',
    onMove() {},
    onEnd: (distance) => distance < -SWIPE_LENGTH && onClose(),
  });

  const renderRow = (iconName: string, title: string, source: PlaySource) => (
    <PressArea
      key={title}
      onPress={() => {
        onClose();
        dispatch(changeTypeSourcePlay(source));
      }}
      style={styles.row}
    >
      <Icon name={iconName} size={palette.FONT_SIZE_HUGE} color="white" />
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    </PressArea>
  );
  return (
    <SlideModal
      isOpen={isOpen}
      from="left"
      label={uiStrings.menu}
      margin={0}
      darkness={0.8}
      onClose={onClose}
    >
      <View {...panHandlers} style={[styles.drawer, dragStyle]}>
        <Blur />
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.list}>
          <View>
            <Heading title={speakerStrings.hubs} />
            {hubs.map(({ mac }) => renderRow('usb', getNameHC(mac), { source: 'HC', macHcPlay: mac }))}
          </View>
          <View>
            <Heading title={speakerStrings.online} />
            {renderRow('music-note', 'Spotify', { source: 'SPOTIFY', macHcPlay: null })}
          </View>
          <View>
            <Heading title={speakerStrings.localMusic} />
            {renderRow('usb', 'USB', { source: 'SPEAKER', macHcPlay: null })}
          </View>
        </ScrollView>
      </View>
    </SlideModal>
  );
}

const Heading = ({ title }: { title: string }) => (
  <Text role="heading" style={styles.heading}>
    {title}
  </Text>
);

const palette = common();

const styles = StyleSheet.create({
  drawer: { width: Math.min(340, windowSize.width - 24), height: '100%', overflow: 'hidden' },
  list: { gap: 20, paddingTop: 100, paddingBottom: 24 },
  heading: {
    marginHorizontal: 16,
    marginBottom: 8,
    color: 'white',
    fontSize: palette.FONT_SIZE_HEADER,
    fontWeight: 'bold',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, height: 50, paddingHorizontal: 16 },
  title: { flex: 1, color: 'white', fontSize: palette.FONT_SIZE_TITLE },
});
