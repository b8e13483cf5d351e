import { View } from 'react-native';
import type { PickedPicture } from '@/store/actions/authActions';
import { homeStrings } from '@/strings';
import { Card, Row } from '@/ui';
import { isTablet } from '@/ui/layout';
import { choosePicture } from '@/ui/pictures/choosePicture';
import { windowSize } from '@/ui/screenSize';
import { imgs } from '@/ui/theme';

/** URL of a stored picture, or a picture that was just picked. */
export type HomeAvatar = string | PickedPicture | null;

interface HomePictureProps {
  avatar: HomeAvatar;
  disable?: boolean;
  onPick: (picture: PickedPicture) => void;
}

const width = Math.round(2 * windowSize.width);
/** Size of an uploaded picture: sharp on every phone, with the aspect ratio of the cards in the list of homes. */
const UPLOAD_SIZE = { width, height: Math.round((width * 192) / 342) };

/** Width of the picture on tablets, where a larger picture would push the form's button out of view. */
const WIDTH_ON_TABLETS = 352;

export function HomePicture({ avatar, disable, onPick }: HomePictureProps) {
  const pick = async (from: 'camera' | 'album') => {
    const picture = await choosePicture(from, UPLOAD_SIZE);
    if (picture) onPick({ sourceURL: picture.path, filename: picture.name });
  };
  const row = { rightIconName: 'chevron-right', disable } as const;
  const isStored = typeof avatar === 'string';
  return (
    <>
      <View>
        <Row {...row} firstBorder leftTitle={homeStrings.takePhoto} onPress={() => pick('camera')} />
        <Row {...row} lastBorder leftTitle={homeStrings.selectFromAlbum} onPress={() => pick('album')} />
      </View>
      <Card
        width={isTablet ? WIDTH_ON_TABLETS : '100%'}
        style={{ alignSelf: 'center' }}
        imageSource={(isStored ? avatar : avatar?.sourceURL) || undefined}
        cacheImage={isStored && !!avatar}
        defaultImageSource={imgs().listhome_bedroom}
      />
    </>
  );
}
