/*
 * Draws one end of a navigation bar as a press area of fixed width, or an empty spacer when there
 * is nothing to show. `NavbarButton` settles the alignment and the accessibility label, then draws
 * the text itself or hands the remaining props to `NavbarIcon`, which prefers an image over an
 * icon. The caller's `style` goes to the image or icon if `hasIcon` is set, and to the press area
 * for a text on the right.
 */
import {
  type ColorValue,
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Icon } from '../Icon';
import { PressArea } from '../press/PressArea';

interface NavbarButtonProps {
  side: 'left' | 'right';
  width: number;
  hasIcon?: boolean;
  image?: ImageSourcePropType;
  iconName?: string;
  color?: ColorValue;
  style?: StyleProp<ViewStyle>;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  onPress?: () => void;
}

/**
 * Also the source of the spoken label: without a title and an `iconName`, the left button is
 * announced as "chevron left".
 */
const DEFAULT_ICON = { left: 'chevron-left', right: 'menu' };

/** The button at one end of a `Navbar`: an image, an icon or a text. */
export function NavbarButton({
  side,
  width,
  title,
  titleStyle,
  style,
  onPress,
  ...iconProps
}: NavbarButtonProps) {
  // The spacer keeps `width`, so the bar's layout doesn't shift when this end is empty. An `image`
  // or `iconName` counts only together with `hasIcon`, and an empty title counts as none.
  if (!iconProps.hasIcon && !title) return <View style={{ width }} />;
  const isLeft = side === 'left';
  return (
    <PressArea
      feedback="fade"
      onPress={onPress}
      accessibilityLabel={title ?? (iconProps.iconName ?? DEFAULT_ICON[side]).replace('-', ' ')}
      style={[
        styles.area,
        { width },
        !isLeft && styles.rightEnd,
        !isLeft && iconProps.hasIcon && !iconProps.image && styles.rightGap,
        !isLeft && !iconProps.hasIcon && style,
      ]}
    >
      {iconProps.hasIcon ? (
        <NavbarIcon {...iconProps} side={side} style={style} />
      ) : (
        <Text
          numberOfLines={1}
          style={[styles.title, isLeft ? { marginLeft: 12 } : { marginRight: 12 }, titleStyle]}
        >
          {title}
        </Text>
      )}
    </PressArea>
  );
}

function NavbarIcon({ side, image, iconName, color, style }: Omit<NavbarButtonProps, 'width'>) {
  if (image) {
    return (
      <Image source={image} resizeMode="contain" style={[styles.picture, style as StyleProp<ImageStyle>]} />
    );
  }
  // On the right each icon gets the padding. On the left only a named one does, so the default
  // chevron starts right at the edge.
  const padding = side === 'right' ? { paddingRight: 10 } : iconName ? { paddingLeft: 10 } : undefined;
  return (
    <Icon
      name={iconName ?? DEFAULT_ICON[side]}
      size={iconName ? 26 : 36}
      color={color}
      style={[padding, style as StyleProp<TextStyle>]}
    />
  );
}

const styles = StyleSheet.create({
  area: { height: 44, alignItems: 'center', justifyContent: 'center' },
  rightEnd: { alignItems: 'flex-end' },
  rightGap: { paddingRight: 2 },
  picture: { width: 18, height: 18 },
  title: { fontSize: 17, fontWeight: '500' },
});
