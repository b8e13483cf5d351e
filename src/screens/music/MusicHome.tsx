/*
 * Shows the music list that matches the play source in the store, with a drawer for choosing the
 * source. The only local state is whether that drawer is open. The drawer gets no callback for a
 * choice, so the list changes only when the store does.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { navigation } from '@/handles/navigation';
import { overlays } from '@/handles/overlays';
import { useAppSelector } from '@/store/hooks';
import { speakerStrings } from '@/strings';
import { ButtonIcon, CustomNavBar, SingleTabView } from '@/ui';
import { isTablet } from '@/ui/layout';
import { HcMusicList } from './sources/HcMusicList';
import { MusicSourceDrawer } from './sources/MusicSourceDrawer';
import { SpotifyHandOff } from './sources/SpotifyHandOff';
import { UsbMusicList } from './sources/UsbMusicList';

/**
 * Hides the speaker panel, if there is one, and then opens the speaker list. It uses no component
 * state and can therefore be the same function for each render.
 */
function showSpeakers(): void {
  overlays.speakerPannel?.hide();
  navigation.open('speakerList');
}

/** Lists the music of the selected source. */
export function MusicHome() {
  const { source, macHcPlay } = useAppSelector(({ speakers }) => speakers.typePlay);
  const [isChoosing, setIsChoosing] = useState(false);

  // Chooses the label and the list together, so that they can't disagree. The source HC counts
  // only with a macHcPlay; without it, the USB list is shown, as for other unmatched sources.
  const [tabLabel, list] =
    source === 'HC' && macHcPlay
      ? [speakerStrings.musicFromHc, <HcMusicList key="hub" onViewListSpeaker={showSpeakers} />]
      : source === 'SPOTIFY'
        ? ['Spotify', <SpotifyHandOff key="spotify" />]
        : [speakerStrings.music, <UsbMusicList key="usb" onViewListSpeaker={showSpeakers} />];

  // Tablets get no speaker button, because MusicTab already places the speakers beside this
  // screen.
  return (
    <>
      <CustomNavBar
        leftIconName="menu"
        onLeft={() => setIsChoosing(true)}
        renderRight={
          isTablet
            ? undefined
            : () => (
                <ButtonIcon
                  iconName="ic-zw-speaker"
                  accessibilityLabel={speakerStrings.speakerList}
                  onPress={showSpeakers}
                />
              )
        }
      />
      <SingleTabView tabLabel={tabLabel} styleContent={styles.list}>
        {list}
      </SingleTabView>
      <MusicSourceDrawer isOpen={isChoosing} onClose={() => setIsChoosing(false)} />
    </>
  );
}

const styles = StyleSheet.create({ list: { paddingTop: 0 } });
