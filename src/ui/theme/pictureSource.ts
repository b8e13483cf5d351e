import type { ImageSourcePropType } from 'react-native';
import { BACKGROUND_PICTURES, LOGO_PICTURE } from '@/store/packagedPictures';
import { imgs } from './imgs';
import { once } from './once';

const backgrounds = once((): ImageSourcePropType[] => [
  require('../../../assets/imgs/background/background_image_1.jpg'),
  require('../../../assets/imgs/background/background_image_2.jpg'),
  require('../../../assets/imgs/background/background_image_3.jpg'),
  require('../../../assets/imgs/background/background_image_4.jpg'),
  require('../../../assets/imgs/background/background_image_5.jpg'),
  require('../../../assets/imgs/background/background_image_6.jpg'),
  require('../../../assets/imgs/background/background_image_7.jpg'),
  require('../../../assets/imgs/background/background_image_8.jpg'),
  require('../../../assets/imgs/background/background_image_9.jpg'),
  require('../../../assets/imgs/background/background_image_10.jpg'),
  require('../../../assets/imgs/background/background_image_11.png'),
]);

/** A URL, the stored number of a bundled picture, or a picture from `imgs()`. */
export type Picture = string | ImageSourcePropType;

/** Returns the `source` prop that shows the picture in an image component. */
export function getPictureSource(picture: Picture): ImageSourcePropType {
  if (typeof picture === 'string') return { uri: picture };
  if (picture === LOGO_PICTURE) return imgs().logo;
  const background = BACKGROUND_PICTURES.indexOf(picture as number);
  return background < 0 ? picture : backgrounds()[background];
}
