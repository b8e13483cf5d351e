import { Image, type ImageSource, type ImageStyle } from 'expo-image';
import type { CachedImageProps } from './CachedImage.types';

const FADE_IN_MS = 150;

export const CachedImage = ({ source, placeholder, style }: CachedImageProps) => (
  <Image
    source={source as ImageSource}
    placeholder={placeholder as ImageSource}
    contentFit="cover"
    placeholderContentFit="cover"
    transition={FADE_IN_MS}
    style={style as ImageStyle}
  />
);
