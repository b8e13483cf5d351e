/*
 * Shows the picture in a round frame, or a camera icon if there is none, and opens a sheet with
 * the library and the camera as sources. A chosen picture isn't kept here: it goes to the parent
 * through onPick and comes back as picked.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { PickedPicture } from '@/store/actions/authActions';
import { commonStrings } from '@/strings';
import { ActionSheet, Avatar } from '@/ui';
import { Icon } from '@/ui/Icon';
import { choosePicture } from '@/ui/pictures/choosePicture';
import { PressArea } from '@/ui/press/PressArea';
import { windowSize } from '@/ui/screenSize';
import type { SheetHandle } from '@/ui/sheets/useSheet';

interface ProfilePictureProps {
  stored?: string | number;
  picked?: PickedPicture;
  onPick: (picture: PickedPicture) => void;
}

/**
 * Sizes both the frame and the avatar. The frame's corner radius is half of it, 60, which makes
 * the square a circle.
 */
const WIDTH = 120;
/**
 * A square, so that the picture fits the round frame without distortion. A window 390 wide asks
 * for 390 by 390. It is measured once, when the module loads.
 */
const PICTURE_SIZE = { width: windowSize.width, height: windowSize.width };

/** The user's picture. A press offers to replace it. */
export function ProfilePicture({ stored, picked, onPick }: ProfilePictureProps) {
  const sheet = useRef<SheetHandle>(null);
  // A newly picked picture wins over the stored one. If neither gives a value, the icon is shown.
  const picture = picked?.sourceURL ?? stored;
  const pick = async (from: 'camera' | 'album') => {
    const chosen = await choosePicture(from, PICTURE_SIZE);
    // Without a chosen picture nothing is reported, so the current one stays.
    if (chosen) onPick({ sourceURL: chosen.path, filename: chosen.name });
  };
  // Caching is turned off for a picked picture and stays on for the stored one.
  return (
    <>
      <PressArea
        accessibilityLabel={commonStrings.profilePicture}
        onPress={() => sheet.current?.show()}
        style={styles.frame}
      >
        {picture ? (
          <Avatar imageSource={picture} cacheImage={!picked} width={WIDTH} />
        ) : (
          <Icon name="photo-camera" size={48} color="white" />
        )}
      </PressArea>
      <ActionSheet
        ref={sheet}
        options={[
          { title: commonStrings.fromLibrary, leftIconName: 'photo', onPress: () => void pick('album') },
          { title: commonStrings.camera, leftIconName: 'add-a-photo', onPress: () => void pick('camera') },
        ]}
        bottomTitle={commonStrings.cancel}
      />
    </>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: WIDTH,
    height: WIDTH,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: WIDTH / 2,
    borderColor: 'rgba(255, 255, 255, 0.6)',
    overflow: 'hidden',
  },
});
