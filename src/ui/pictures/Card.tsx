import { LinearGradient } from 'expo-linear-gradient';
import { memo, type ReactNode } from 'react';
import {
  Animated,
  type DimensionValue,
  Image,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { CachedImage } from '@/platform/views/CachedImage';
import type { AnimatedViewStyle } from '../motion/animation';
import { PressArea } from '../press/PressArea';
import { getPictureSource, type Picture } from '../theme';

export interface CardProps {
  imageSource?: Picture;
  /** For pictures from the network: keeps them in the image cache. */
  cacheImage?: boolean;
  /** Shown if there is no picture, and as long as a cached one hasn't loaded. */
  defaultImageSource?: Picture;
  width?: DimensionValue;
  height?: DimensionValue;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** Style of the picture. May contain animated values. */
  styleImage?: AnimatedViewStyle;
  /** False for square corners. */
  borderRadius?: boolean;
  /** A shade that keeps the texts over the picture readable. */
  gradientOverlay?: boolean;
  onPress?: () => void;
  onLongPress?: () => void;
  materialButton?: boolean;
  accessibilityLabel?: string;
  /** Whether this is the card whose details show beside the list. */
  isCurrent?: boolean;
  /** Rendered over the picture. */
  children?: ReactNode;
}

const SHADE = ['rgba(0, 0, 0, 0.1)', 'rgba(0, 0, 0, 0.6)'] as const;

/** A picture that can be pressed, with a caption in front of it. */
export const Card = memo(function Card({
  imageSource,
  cacheImage = false,
  defaultImageSource,
  width = '100%',
  height,
  style,
  containerStyle,
  styleImage,
  borderRadius = true,
  gradientOverlay = true,
  onPress,
  onLongPress,
  materialButton = true,
  accessibilityLabel,
  isCurrent,
  children,
}: CardProps) {
  const source = imageSource ? getPictureSource(imageSource) : undefined;
  const placeholder = defaultImageSource ? getPictureSource(defaultImageSource) : undefined;
  const frameStyle = [
    styles.frame,
    { width, height },
    height === undefined && styles.wide,
    borderRadius && styles.rounded,
    style,
  ];
  const content = (
    <>
      <View style={[StyleSheet.absoluteFill, containerStyle]}>
        <Animated.View style={[styles.picture, styleImage]}>
          {cacheImage ? (
            <CachedImage source={source} placeholder={placeholder} style={styles.picture} />
          ) : (
            <Image source={source ?? placeholder} resizeMode="cover" style={styles.picture} />
          )}
        </Animated.View>
        {gradientOverlay && <LinearGradient colors={SHADE} style={StyleSheet.absoluteFill} />}
      </View>
      {children}
      {isCurrent && <View style={styles.current} />}
    </>
  );
  if (!onPress && !onLongPress) return <View style={frameStyle}>{content}</View>;
  return (
    <PressArea
      feedback={materialButton ? 'ripple' : 'fade'}
      activeOpacity={0.8}
      onPress={onPress}
      onLongPress={onLongPress}
      accessibilityLabel={accessibilityLabel}
      isCurrent={isCurrent}
      style={frameStyle}
    >
      {content}
    </PressArea>
  );
});

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  wide: { aspectRatio: 16 / 9 },
  rounded: { borderRadius: 10 },
  picture: { width: '100%', height: '100%' },
  current: {
    ...StyleSheet.absoluteFill,
    borderRadius: 10,
    borderWidth: 3,
    borderColor: 'white',
    pointerEvents: 'none',
  },
});
