/*
 * Slides a bar with up to three buttons, or custom content, up from below the screen's edge. The
 * parent controls it through the handle, whose methods either change the buttons, spring
 * `position` between 0 and 1, or do both. The ref `data` holds the buttons as last requested and
 * the state `shownData` those on display. After `hide` the two differ until the bar has slid out.
 * From the start of that movement, the bar is inert.
 */
import { memo, type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { setInert } from '@/platform/input/inert';
import { ButtonIcon, ButtonLabel } from '../buttons';
import { isTablet, tabbarHeightContain } from '../layout';
import { nativeDriver } from '../motion/animation';
import { common } from '../theme';

const palette = common();

interface ActionIcon {
  /**
   * Falls back to `done_all` on the left and `delete` on the right.
   */
  iconName?: string;
  iconColor?: ColorValue;
  onPress?: () => void;
  accessibilityLabel?: string;
}

interface MoreActionData {
  leftButton?: ActionIcon;
  middleButton?: { title?: string; color?: ColorValue; onPress?: () => void };
  rightButton?: ActionIcon;
  backgroundColor?: ColorValue;
  /**
   * Replaces the component's `containerStyle` for these buttons. The two aren't merged.
   */
  containerStyle?: StyleProp<ViewStyle>;
}

export interface MoreActionHandle {
  show(data: MoreActionData): void;
  hide(): void;
  /** Merges `data` into the current buttons, without showing or hiding the bar. */
  update(data: MoreActionData): void;
  /** Shows the bar again after `snapHide`, with the same buttons. */
  snapShow(): void;
  /**
   * Keeps the buttons, so `update` can still change them while the bar is hidden, and `snapShow`
   * then shows the changes.
   */
  snapHide(): void;
}

interface MoreActionProps {
  ref?: Ref<MoreActionHandle>;
  height?: number;
  backgroundColor?: ColorValue;
  springConfig?: { tension: number; friction: number };
  /** Replaces the three buttons. */
  renderContent?: () => ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * Distance between the hidden bar's lower edge and the bottom of the container. The bar has to be
 * lower than this, or its top would stay visible.
 */
const HIDDEN_OFFSET = 1000;
/** Extra height below the screen's edge. It only becomes visible when the spring overshoots. */
const EXTRA_HEIGHT = 20;
const SPRING = { tension: 30, friction: 8 };
const placeholder: MoreActionData = { leftButton: {}, middleButton: { title: ' ' }, rightButton: {} };

/** Bar at the bottom of the screen with up to three actions for the selected items. On phones it covers the tab bar. */
export const MoreAction = memo(function MoreAction({
  ref,
  height = isTablet ? 55 : tabbarHeightContain,
  backgroundColor = palette.BACKGROUND_COLOR_PANNEL,
  springConfig = SPRING,
  renderContent,
  containerStyle,
}: MoreActionProps) {
  // Undefined after `hide`. It is a ref so that the end of an animation can read the newest value.
  const data = useRef<MoreActionData>(undefined);
  // The shown buttons. They are only cleared after the bar has slid out, because it would otherwise slide out empty.
  const [shownData, setShownData] = useState<MoreActionData>();
  // Changes when a movement starts, not when it ends, so a bar that is sliding out no longer takes
  // input.
  const [isInView, setIsInView] = useState(false);
  const position = useRef(new Animated.Value(0)).current;

  useImperativeHandle(ref, () => {
    const move = (isUp: boolean, onEnd?: () => void) => {
      setIsInView(isUp);
      Animated.spring(position, {
        toValue: isUp ? 1 : 0,
        ...springConfig,
        useNativeDriver: nativeDriver,
      }).start(onEnd);
    };
    return {
      show(shown) {
        // Has to come before `move`. If the bar is still sliding out, the new spring stops the old
        // one, whose end callback then copies this ref into the state. With the old value there,
        // the new buttons would vanish.
        data.current = shown;
        setShownData(shown);
        move(true);
      },
      hide() {
        data.current = undefined;
        // Reads the ref at the end instead of passing undefined, because `show` may have set new
        // buttons in the meantime.
        move(false, () => setShownData(data.current));
      },
      update(changes) {
        // The merge is shallow: `{ middleButton: { title: '2' } }` replaces the whole middle
        // button, including its `onPress` and colour.
        data.current = { ...data.current, ...changes };
        setShownData(data.current);
      },
      snapShow: () => move(true),
      snapHide: () => move(false),
    };
  }, [position, springConfig]);

  const { leftButton, middleButton, rightButton } = shownData ?? placeholder;
  // With buttons, a bar of height 55 is 75 high and moves up by 980 from its place 1000 below the
  // edge. Its lowest 20 stay out of sight, and 55 are visible.
  const extraHeight = shownData ? EXTRA_HEIGHT : 0;
  return (
    <Animated.View
      ref={(view) => setInert(view, !isInView)}
      style={[
        styles.box,
        { height: height + extraHeight, backgroundColor: shownData?.backgroundColor ?? backgroundColor },
        shownData?.containerStyle ?? containerStyle,
        {
          transform: [
            {
              translateY: position.interpolate({
                inputRange: [0, 1],
                outputRange: [0, extraHeight - HIDDEN_OFFSET],
              }),
            },
          ],
        },
      ]}
    >
      {renderContent ? (
        renderContent()
      ) : (
        <View style={[styles.row, { height }]}>
          <Slot button={leftButton} defaultIcon="done_all" />
          <View style={styles.middle}>
            {middleButton && (
              <ButtonLabel
                title={middleButton.title ?? ''}
                onPress={middleButton.onPress}
                titleStyle={{ color: middleButton.color ?? '#fff' }}
              />
            )}
          </View>
          <Slot button={rightButton} defaultIcon="delete" />
        </View>
      )}
    </Animated.View>
  );
});

/**
 * An empty object gives a button with the default icon, while a missing button leaves a gap 32
 * wide, into which the middle label can't stretch.
 */
function Slot({ button, defaultIcon }: { button?: ActionIcon; defaultIcon: string }) {
  if (!button) return <View style={styles.empty} />;
  return <ButtonIcon {...button} iconName={button.iconName ?? defaultIcon} />;
}

const styles = StyleSheet.create({
  box: { position: 'absolute', left: 0, right: 0, bottom: -HIDDEN_OFFSET },
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 4 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  empty: { width: 32 },
});
