/*
 * Collects a room's name and a picture from the camera or the album in local state, and previews
 * the picture on a card. Both sources share one function, which differs only in the argument it
 * passes on.
 */
import { useState } from 'react';
import { navigation } from '@/handles/navigation';
import type { PickedFile } from '@/platform/phone/pickPicture';
import { cameraStrings } from '@/strings';
import { Card, DeleteButton, EditorScreen, FormRow, RowGroup, RowInput } from '@/ui';
import { choosePicture } from '@/ui/pictures/choosePicture';
import { windowSize } from '@/ui/screenSize';
import { imgs } from '@/ui/theme';

/**
 * Twice the window's width, in the proportions 342 to 192. A window 342 wide gives 684 by 384.
 */
const PICTURE_SIZE = { width: 2 * windowSize.width, height: (2 * windowSize.width * 192) / 342 };

/** Form for a room's name and picture. Nothing saves them yet. */
export function AddRoomForm() {
  const [name, setName] = useState('');
  // While this is undefined, the card gets no image source and has the default bedroom picture to
  // show.
  const [avatar, setAvatar] = useState<PickedFile>();
  const pick = async (from: 'camera' | 'album') => {
    const picked = await choosePicture(from, PICTURE_SIZE);
    // Without a result, the picture chosen earlier stays.
    if (picked) setAvatar(picked);
  };
  return (
    <EditorScreen title={cameraStrings.camera} tabLabel={cameraStrings.addRoom}>
      <RowGroup>
        <RowInput
          leftTitle={cameraStrings.cameraName}
          value={name}
          maxLength={20}
          returnKeyType="done"
          onChangeText={setName}
        />
      </RowGroup>
      <RowGroup>
        <FormRow leftTitle={cameraStrings.takePhoto} onPress={() => pick('camera')} />
        <FormRow leftTitle={cameraStrings.selectFromAlbum} onPress={() => pick('album')} />
      </RowGroup>
      <Card
        imageSource={avatar && { uri: avatar.path }}
        defaultImageSource={imgs().listhome_bedroom}
        gradientOverlay={false}
      />
      <DeleteButton title={cameraStrings.deleteRoom} onPress={() => navigation.back()} />
    </EditorScreen>
  );
}
