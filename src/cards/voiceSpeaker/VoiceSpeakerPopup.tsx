/*
 * Shows one voice speaker's controls in a dialog that the shared alert overlay hosts. The opening
 * function passes the speaker's record to the popup, which then follows the store's copy, so the
 * title bar and controls change with the store while the dialog is open. The popup owns a loading
 * overlay above the scrolling controls and hands them a small object to show and hide it.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { overlays } from '@/handles/overlays';
import { useAppSelector } from '@/store/hooks';
import { getTessoDetail } from '@/store/selectors/tessoSelectors';
import type { TessoRecord } from '@/store/types';
import { ButtonIcon, Loading } from '@/ui';
import { LockableScrollView } from '@/ui/drag/LockableScrollView';
import type { LoadingHandle } from '@/ui/overlays/Loading';
import { windowSize } from '@/ui/screenSize';
import { common } from '@/ui/theme';
import { uiStrings } from '@/ui/uiStrings';
import { VoiceSpeakerControls } from './VoiceSpeakerControls';

/**
 * Leaves 12 points free on both sides of a narrow window and stops growing at 420: a 360 wide
 * window gives 336, an 800 wide one gives 420.
 */
const WIDTH = Math.min(windowSize.width - 24, 420);

/** Opens a dialog with a voice speaker's controls. */
export const showVoiceSpeaker = (speaker: TessoRecord): void =>
  overlays.TessoAlert?.alert({
    title: speaker.name || speaker.mac,
    width: WIDTH,
    renderContent: () => <VoiceSpeakerPopup tesso={speaker} />,
  });

function VoiceSpeakerPopup({ tesso }: { tesso: TessoRecord }) {
  // The record passed at opening is the fallback for when the selector finds nothing, so `speaker`
  // is never empty below.
  const speaker = useAppSelector((state) => getTessoDetail(state, { tesso })) ?? tesso;
  const overlay = useRef<LoadingHandle>(null);
  // The state initializer runs once, so the controls get the same object on every render. The ref
  // is read at call time, which makes a call before mounting or after unmounting do nothing.
  const [spinner] = useState(() => ({
    show: () => overlay.current?.show(),
    hide: () => overlay.current?.hide(),
  }));
  return (
    <View style={styles.popup}>
      <View style={styles.bar}>
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {speaker.name || speaker.mac}
        </Text>
        <ButtonIcon
          iconName="clear"
          size={24}
          accessibilityLabel={uiStrings.close}
          onPress={() => overlays.TessoAlert?.close()}
        />
      </View>
      <View style={styles.content}>
        <LockableScrollView contentContainerStyle={styles.controls}>
          <VoiceSpeakerControls speaker={speaker} spinner={spinner} />
        </LockableScrollView>
        <Loading ref={overlay} loadingRef />
      </View>
    </View>
  );
}

const palette = common();

/**
 * `content` may shrink while `bar` keeps its 44 points, so long controls scroll inside `maxHeight`
 * instead of pushing the close button out.
 */
const styles = StyleSheet.create({
  popup: {
    maxHeight: windowSize.height - 32,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: palette.BACKGROUND_GRADIENT2,
  },
  bar: { height: 44, flexDirection: 'row', alignItems: 'center', paddingLeft: 16, backgroundColor: 'black' },
  title: { flex: 1, color: 'white', fontSize: palette.FONT_SIZE_TITLE },
  content: { flexShrink: 1 },
  controls: { gap: 12, padding: 12 },
});
