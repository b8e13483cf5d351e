import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useContext } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { device } from '@/platform/device';
import { brandConfig } from '@/platform/environment/brand';
import { useKeptPicture } from '@/platform/storage/keptPictures';
import { CachedImage } from '@/platform/views/CachedImage';
import { useAppSelector } from '@/store/hooks';
import { isTablet, tabbarHeightContain } from '../layout';
import { PlaceContext } from '../panes/place';
import { common, type Picture, pictureSource } from '../theme';

const palette = common();

export interface BodyProps {
  /** Without a picture: the theme's gradient, or no background at all. */
  gradient?: boolean;
  /** Phones: room for the tab bar at the bottom. */
  paddingBottom?: boolean;
  /** Tablets: room for the tab bar at the left. */
  paddingLeft?: boolean;
  /** Without a picture: a gradient without room for the tab bar. */
  modeTablet?: boolean;
  /** Tablets: this body shows the right part of the picture. */
  rightImage?: boolean;
  /** In place of the user's own picture. */
  imageBackground?: Picture;
  /** How dark the picture gets, in percent, in place of what the user chose. */
  brightness?: number;
  children?: ReactNode;
}

const DEFAULT_DARKNESS = 60;
/** Over anything brighter white letters can't be read, so that a picture gets no further. */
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
  const custom = useAppSelector((state) => state.config.customTheme);
  const picture = imageBackground || custom.imageBackground;
  const darkness = brightness ?? (custom.brightness == null ? DEFAULT_DARKNESS : 100 - custom.brightness);

  const place = useContext(PlaceContext);
  const hasRoom = picture || !gradient || !modeTablet;
  const room = isTablet
    ? { paddingLeft: hasRoom && paddingLeft && !place ? tabbarHeightContain : 0 }
    : { paddingBottom: hasRoom && paddingBottom ? tabbarHeightContain : 0 };

  // The content keeps its place in the tree, so that a new background doesn't start the screen anew.
  return (
    <View style={styles.full}>
      {picture ? (
        <DarkenedPicture
          picture={picture}
          alpha={darkness / 100}
          side={place?.side ?? (rightImage ? 'right' : 'window')}
        />
      ) : (
        gradient && <ThemeGradient isSlanted={modeTablet} />
      )}
      <View style={[styles.full, room]}>{children}</View>
    </View>
  );
}

interface DarkenedPictureProps {
  picture: Picture;
  alpha: number;
  /** A pane at the left begins beside the tab bar, the picture at the window's edge. */
  side: 'window' | 'left' | 'right';
}

/** On tablets it is as wide as the window, so that two bodies side by side show one picture. */
function DarkenedPicture({ picture, alpha, side }: DarkenedPictureProps) {
  const window = useWindowDimensions();
  const shown = useKeptPicture(picture);
  // What the user sets keeps its whole range: each step still makes the picture brighter.
  const opacity = Math.min(MAX_BRIGHTNESS / Math.sqrt(1 - alpha), 1);
  const black = `rgba(0, 0, 0, ${alpha})`;
  return (
    <>
      <View style={styles.black} />
      <CachedImage
        source={shown ? pictureSource(shown) : undefined}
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
  // A browser would scroll it towards what lies below its edge.
  full: { flex: 1, overflow: device.platform === 'web' ? ('clip' as 'hidden') : 'hidden' },
  // Said outright, since a packaged picture would bring its own size.
  picture: { position: 'absolute', width: '100%', height: '100%' },
  black: { ...StyleSheet.absoluteFill, backgroundColor: 'black' },
  window: { left: 0 },
  left: { left: -tabbarHeightContain },
  right: { right: 0 },
});
