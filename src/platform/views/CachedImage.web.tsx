import { Image } from 'react-native';
import type { CachedImageProps } from './CachedImage.types';

/** A plain `Image`, because browsers cache pictures themselves. */
export const CachedImage = ({ source, placeholder, style }: CachedImageProps) => (
  <Image
    source={source ?? { uri: '' }}
    defaultSource={placeholder as number}
    resizeMode="cover"
    style={style}
  />
);
