import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { getMusicPlaying } from '@/devices';
import { overlays } from '@/handles/overlays';
import { useVoiceOver } from '@/platform/input/useVoiceOver';
import { getDetailMusicInfoPlaying } from '@/store/actions/speakerActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getChosenSpeaker, type SpeakerDeviceRecord } from '@/store/selectors/speakerSelectors';
import { hasHttp } from '@/store/services/validators';
import { SmartPanel } from '@/ui';
import { isTablet, tabbarHeightContain } from '@/ui/layout';
import type { SmartPanelHandle } from '@/ui/panels/SmartPanel';
import { screenSize } from '@/ui/screenSize';
import { common } from '@/ui/theme';
import { CompactPlayer } from './CompactPlayer';
import { FullPlayer } from './FullPlayer';
import { PLAYER_BAR_HEIGHT } from './playerBarHeight';
import { useVolumeKeys } from './useVolumeKeys';

/** Player of the selected speaker, above the music tab. Hidden while the speaker is offline or follows another one. */
export function SpeakerPanel() {
  const isVoiceOverOn = useVoiceOver();
  const speaker = useAppSelector(getChosenSpeaker);
  if (speaker?.devid === undefined || speaker.isOffline) return null;
  return (
    <>
      {/* Reserves space for the player's bar, because VoiceOver can't press controls that the bar covers. */}
      {isVoiceOverOn && <View style={{ height: PLAYER_BAR_HEIGHT }} />}
      <Player speaker={speaker as SpeakerDeviceRecord} />
    </>
  );
}

function Player({ speaker }: { speaker: SpeakerDeviceRecord }) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const uri = getMusicPlaying(speaker)?.uri;
    if (uri && hasHttp(uri)) dispatch(getDetailMusicInfoPlaying(uri, speaker));
  }, [dispatch, speaker]);
  useVolumeKeys();

  return (
    <View style={styles.layer}>
      <SmartPanel
        ref={registerPanel}
        minHeight={PLAYER_BAR_HEIGHT}
        width={WIDTH}
        paddingTabbar={!isTablet}
        tabbarHeight={tabbarHeightContain}
        backgroundMinHeight={palette.BACKGROUND_GRADIENT1}
        backgroundFullHeight={palette.BACKGROUND_GRADIENT2}
        renderMinHeight={(open) => <CompactPlayer speaker={speaker} onOpen={open} />}
        renderFullHeight={(isFull) => (
          <FullPlayer
            key={speaker.devid}
            speaker={speaker}
            isFull={isFull}
            onClose={() => panel?.showMinHeight()}
          />
        )}
      />
    </View>
  );
}

let panel: SmartPanelHandle | null = null;

const registerPanel = (handle: SmartPanelHandle | null) => {
  panel = handle;
  if (handle) overlays.speakerPannel = handle;
  else delete overlays.speakerPannel;
};

const palette = common();
const LEFT = isTablet ? tabbarHeightContain : 0;
const WIDTH = screenSize.width - LEFT;

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, left: LEFT, pointerEvents: 'box-none' },
});
