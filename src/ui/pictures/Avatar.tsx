import { memo } from 'react';
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { CachedImage } from '@/platform/views/CachedImage';
import { LOGO_PICTURE } from '@/store/packagedPictures';
import { PressArea } from '../press/PressArea';
import { common, getPictureSource, imgs, type Picture } from '../theme';

interface AvatarProps {
  imageSource?: Picture;
  /** The first letters of the person's name. If set, they are shown instead of the picture. */
  name?: string;
  width?: number;
  round?: boolean;
  cacheImage?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /** Describes what a press does, for screen readers. */
  accessibilityLabel?: string;
}

/** A person's picture, or the first letters of the person's name. */
export const Avatar = memo(function Avatar({
  imageSource,
  name,
  width = 48,
  round = true,
  cacheImage = false,
  onPress,
  style,
  accessibilityLabel = name,
}: AvatarProps) {
  const frameStyle = [
    styles.frame,
    { width, height: width },
    !!name && styles.letters,
    style,
    round && { borderRadius: width / 2 },
  ];
  const content = name ? <Text style={styles.name}>{name}</Text> : renderPicture(imageSource, cacheImage);
  if (!onPress) return <View style={frameStyle}>{content}</View>;
  return (
    <PressArea onPress={onPress} accessibilityLabel={accessibilityLabel} style={frameStyle}>
      {content}
    </PressArea>
  );
});

function renderPicture(imageSource: Picture | undefined, isCached: boolean) {
  const source = imageSource ? getPictureSource(imageSource) : undefined;
  const placeholder = imgs().backgroundImageLogin;
  const style = imageSource === LOGO_PICTURE ? styles.logo : styles.picture;
  if (isCached) return <CachedImage source={source} placeholder={placeholder} style={style} />;
  return <Image source={source} defaultSource={placeholder as number} resizeMode="cover" style={style} />;
}

const palette = common();
const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  letters: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.CARD_BACKGROUND_COLOR,
  },
  name: {
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_HEADER_20,
    fontWeight: palette.FONT_WEIGHT_HEADER,
  },
  picture: { width: '100%', height: '100%' },
  // Smaller, so that the circle doesn't cut off the logo's corners.
  logo: { width: '80%', height: '80%', margin: '10%' },
});
