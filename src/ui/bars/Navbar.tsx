import { memo, type ReactNode, useState } from 'react';
import {
  type ColorValue,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { navigation } from '@/handles/navigation';
import { navigationBarHeight } from '../layout';
import { PressArea } from '../press/PressArea';
import { screenSize } from '../screenSize';
import { common } from '../theme';
import { landscapeBar, portraitBar } from './barHeight';
import { NavbarButton } from './NavbarButton';

const palette = common();

type TextSource = string | (() => string);

interface NavbarProps {
  style?: StyleProp<ViewStyle>;
  backgroundColor?: ColorValue;
  title?: TextSource;
  titleStyle?: StyleProp<TextStyle>;
  subTitle?: TextSource;
  subTitleStyle?: StyleProp<TextStyle>;
  onTitle?: () => void;
  /** Shown in the middle if there is no `title`. */
  middleComponent?: ReactNode;
  /** Makes the middle part as wide as the whole row, behind the buttons. */
  absolutMiddle?: boolean;
  leftIcon?: boolean;
  leftImage?: ImageSourcePropType;
  leftIconName?: string;
  colorIconLeft?: ColorValue;
  leftStyle?: StyleProp<ViewStyle>;
  leftTitle?: string;
  leftTitleStyle?: StyleProp<TextStyle>;
  /** Makes the left button go back. `onLeft` is then ignored. */
  back?: boolean;
  onLeft?: () => void;
  rightIcon?: boolean;
  rightImage?: ImageSourcePropType;
  rightIconName?: string;
  colorIconRight?: ColorValue;
  rightStyle?: StyleProp<ViewStyle>;
  rightTitle?: string;
  rightTitleStyle?: StyleProp<TextStyle>;
  onRight?: () => void;
  separator?: boolean;
  separatorColor?: ColorValue;
  renderLeft?: () => ReactNode;
  renderRight?: () => ReactNode;
}

const longerSide = Math.max(screenSize.width, screenSize.height);
const defaultBackground = palette.BACKGROUND_COLOR_NAVBAR;

const resolveText = (text: TextSource) => (typeof text === 'function' ? text() : ` ${text} `);

/**
 * Header with an image, an icon or a text button on each side, and an optional subtitle. Screens use `CustomNavBar`,
 * which has the app's look.
 */
export const Navbar = memo(function Navbar(bar: NavbarProps) {
  const [isLandscape, setIsLandscape] = useState(false);
  const sideWidth = bar.leftTitle || bar.rightTitle ? 64 : 44;

  const content = bar.title ? (
    <>
      <Text numberOfLines={1} style={[styles.title, bar.titleStyle]}>
        {resolveText(bar.title)}
      </Text>
      {!!bar.subTitle && (
        <Text numberOfLines={1} style={[styles.subTitle, bar.subTitleStyle]}>
          {resolveText(bar.subTitle)}
        </Text>
      )}
    </>
  ) : (
    bar.middleComponent
  );
  const middleStyle = [styles.middle, bar.absolutMiddle && StyleSheet.absoluteFill];
  const middle = bar.onTitle ? (
    <PressArea feedback="fade" onPress={bar.onTitle} style={middleStyle}>
      {content}
    </PressArea>
  ) : (
    <View style={[middleStyle, styles.untouched]}>{content}</View>
  );

  return (
    <View
      onLayout={({ nativeEvent }) => setIsLandscape(nativeEvent.layout.width >= longerSide)}
      style={[
        { backgroundColor: bar.backgroundColor ?? defaultBackground },
        bar.separator && styles.separator,
        bar.separatorColor ? { borderBottomColor: bar.separatorColor } : undefined,
        bar.style,
        isLandscape ? landscapeBar : portraitBar,
      ]}
    >
      <View style={styles.row}>
        {bar.absolutMiddle && middle}
        {bar.renderLeft ? (
          bar.renderLeft()
        ) : (
          <NavbarButton
            side="left"
            width={sideWidth}
            hasIcon={bar.leftIcon}
            image={bar.leftImage}
            iconName={bar.leftIconName}
            color={bar.colorIconLeft}
            style={bar.leftStyle}
            title={bar.leftTitle}
            titleStyle={bar.leftTitleStyle}
            onPress={bar.back ? navigation.back : bar.onLeft}
          />
        )}
        {bar.absolutMiddle ? <View style={[styles.middle, styles.untouched]} /> : middle}
        {bar.renderRight ? (
          bar.renderRight()
        ) : (
          <NavbarButton
            side="right"
            width={sideWidth}
            hasIcon={bar.rightIcon}
            image={bar.rightImage}
            iconName={bar.rightIconName}
            color={bar.colorIconRight}
            style={bar.rightStyle}
            title={bar.rightTitle}
            titleStyle={bar.rightTitleStyle}
            onPress={bar.onRight}
          />
        )}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  separator: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: 'rgba(0, 0, 0, 0.2)' },
  row: { flexDirection: 'row', alignItems: 'center' },
  middle: {
    flex: 1,
    height: navigationBarHeight,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
  },
  untouched: { pointerEvents: 'none' },
  title: { fontSize: 18, fontWeight: '500' },
  subTitle: { fontSize: 13, fontWeight: '400', textAlign: 'center', paddingBottom: 4 },
});
