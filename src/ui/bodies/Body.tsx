import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useContext } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { brandConfig } from '@/platform/environment/brand';
import { useSavedPicture } from '@/platform/storage/savedPictures';
import { CachedImage } from '@/platform/views/CachedImage';
import { useAppSelector } from '@/store/hooks';
import { isTablet, tabbarHeightContain } from '../layout';
import { PanePositionContext } from '../panes/panePosition';
import { clippedFrame } from '../press/focusRing';
import { common, getPictureSource, type Picture } from '../theme';

const palette = common();

export interface BodyProps {
  /** Whether to show the theme's gradient if there is no picture. False leaves the background transparent. */
  gradient?: boolean;
  /** On phones: leaves room for the tab bar at the bottom. */
  paddingBottom?: boolean;
  /** On tablets: leaves room for the tab bar at the left. */
  paddingLeft?: boolean;
  /** Only used if there is no picture. Shows a slanted gradient and leaves no room for the tab bar. */
  modeTablet?: boolean;
  /** On tablets: shows the right part of the picture. */
  rightImage?: boolean;
  /** Replaces the user's own picture. */
  imageBackground?: Picture;
  /** Darkness of the picture in percent. Overrides the user's setting. */
  brightness?: number;
  children?: ReactNode;
}

const DEFAULT_DARKNESS = 60;
/** Limit for the picture's brightness. White text on a brighter picture is unreadable. */
const MAX_BRIGHTNESS = 0.5;
const SLANTED = { start: { x: 0, y: 0.2 }, end: { x: 0.5, y: 1 } };
const SLANTED_STOPS = [0, 0.6, 1] as const;
const FULL_STOPS = [0, brandConfig.isVesk ? 0.4 : 0.6, 1] as const;

/** The background of every screen after sign-in: the user's picture, darkened, or the theme's gradient. */
export function Body({
  gradient = true,
  paddingBottom = false,
  paddingLeft = true,
  modeTablet = false,
  rightImage = false,
  imageBackground,
  brightness,
  children,
}: BodyProps) {
  const customTheme = useAppSelector((state) => state.config.customTheme);
  const picture = imageBackground || customTheme.imageBackground;
  const darkness =
    brightness ?? (customTheme.brightness == null ? DEFAULT_DARKNESS : 100 - customTheme.brightness);

  const panePosition = useContext(PanePositionContext);
  const needsPadding = picture || !gradient || !modeTablet;
  const padding = isTablet
    ? { paddingLeft: needsPadding && paddingLeft && !panePosition ? tabbarHeightContain : 0 }
    : { paddingBottom: needsPadding && paddingBottom ? tabbarHeightContain : 0 };

  // The children keep their position in the tree. Otherwise a new background would remount the screen.
  return (
    <View style={styles.full}>
      {picture ? (
        <DarkenedPicture
          picture={picture}
          alpha={darkness / 100}
          side={panePosition?.side ?? (rightImage ? 'right' : 'window')}
        />
      ) : (
        gradient && <ThemeGradient isSlanted={modeTablet} />
      )}
      <View style={[styles.full, padding]}>{children}</View>
    </View>
  );
}

interface DarkenedPictureProps {
  picture: Picture;
  alpha: number;
  /**
   * The part of the picture to show. For 'left' the picture is shifted by the width of the tab bar, because the left
   * pane starts beside that bar.
   */
  side: 'window' | 'left' | 'right';
}

/**
 * The picture under a dark gradient. On tablets the picture is as wide as the window, so that two panes side by side
 * show one continuous picture.
 */
function DarkenedPicture({ picture, alpha, side }: DarkenedPictureProps) {
  const window = useWindowDimensions();
  const savedPicture = useSavedPicture(picture);
  // Keeps even a white picture within `MAX_BRIGHTNESS`. With the square root, a lower `alpha` still makes the picture
  // brighter.
  const opacity = Math.min(MAX_BRIGHTNESS / Math.sqrt(1 - alpha), 1);
  const black = `rgba(0, 0, 0, ${alpha})`;
  return (
    <>
      <View style={styles.black} />
      <CachedImage
        source={savedPicture ? getPictureSource(savedPicture) : undefined}
        style={[
          styles.picture,
          { opacity },
          isTablet && { width: window.width },
          isTablet ? styles[side] : styles.window,
        ]}
      />
      <LinearGradient
        {...SLANTED}
        locations={SLANTED_STOPS}
        colors={[`rgba(27, 27, 27, ${alpha})`, black, black]}
        style={StyleSheet.absoluteFill}
      />
    </>
  );
}

function ThemeGradient({ isSlanted }: { isSlanted: boolean }) {
  return (
    <LinearGradient
      start={isSlanted ? SLANTED.start : { x: 0, y: 0 }}
      end={SLANTED.end}
      locations={isSlanted ? SLANTED_STOPS : FULL_STOPS}
      colors={[palette.BACKGROUND_GRADIENT1, palette.BACKGROUND_GRADIENT2, palette.BACKGROUND_GRADIENT2]}
      style={StyleSheet.absoluteFill}
    />
  );
}

const styles = StyleSheet.create({
  full: { flex: 1, ...clippedFrame },
  // In browsers a bundled picture keeps its own size without `width` and `height`.
  picture: { position: 'absolute', width: '100%', height: '100%' },
  black: { ...StyleSheet.absoluteFill, backgroundColor: 'black' },
  window: { left: 0 },
  left: { left: -tabbarHeightContain },
  right: { right: 0 },
});
