import type { ImageSourcePropType, ImageStyle, StyleProp } from 'react-native';

/** A picture that covers its frame, cropped, and is fetched once: later it comes from the cache. */
export interface CachedImageProps {
  source?: ImageSourcePropType;
  /** Shown while the picture loads, and when it can't be loaded. */
  placeholder?: ImageSourcePropType;
  style?: StyleProp<ImageStyle>;
}
