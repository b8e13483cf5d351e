import { Image } from 'react-native';
import type { CachedImageProps } from './CachedImage.types';

/** The browser caches pictures itself. */
export const CachedImage = ({ source, placeholder, style }: CachedImageProps) => (
  <Image
    source={source ?? { uri: '' }}
    defaultSource={placeholder as number}
    resizeMode="cover"
    style={style}
  />
);
