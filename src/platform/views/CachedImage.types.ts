import type { ImageSourcePropType, ImageStyle, StyleProp } from 'react-native';

/** Props of a picture that is cropped to fill its frame. It is downloaded once and then comes from the cache. */
export interface CachedImageProps {
  source?: ImageSourcePropType;
  /** Shown while the picture loads, and when it can't be loaded. */
  placeholder?: ImageSourcePropType;
  style?: StyleProp<ImageStyle>;
}
