import { memo, type Ref, useEffect, useImperativeHandle, useReducer, useState } from 'react';
import {
  Animated,
  type ColorValue,
  Easing,
  PanResponder,
  Pressable,
  StatusBar,
  type StatusBarStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
} from 'react-native';
import type { NotifyOptions, Overlays } from '@/handles/overlays';
import { afterPress } from '@/platform/input/afterPress';
import { swallowClick } from '@/platform/input/swallowClick';
import { announce } from '@/platform/views/announce';
import { ribbonWidth } from '@/ui/bars/barHeight';
import { ErrorBoundary } from '@/ui/ErrorBoundary';
import { Icon } from '@/ui/Icon';
import { topBarHeight } from '@/ui/layout';
import { nativeDriver } from '@/ui/motion/animation';
import { screenSize } from '@/ui/screenSize';
import { common } from '@/ui/theme';
import { textScale } from '@/ui/theme/textScale';

const SLIDE_MS = 300;
/** Time that a message is shown while another one is waiting. */
const MIN_SHOW_MS = 1000;
const DISMISS_DISTANCE = 30;
/** Extra height above the screen's edge, so that no gap shows while the banner is dragged or springs back. */
const EXTRA_HEIGHT = 44;
const SLIDE_DISTANCE = screenSize.height;
/** Larger letters need more lines for the same text. */
const MAX_LINES = 3 * Math.ceil(textScale);

interface NotifyBannerProps {
  ref: Ref<Overlays['notify']>;
  /** Time in ms that a message is shown, unless it sets its own time. */
  timeDissmiss?: number;
  /** Whether messages hide by themselves, unless they set their own `autoHide`. */
  autoHide?: boolean;
  infoColor?: ColorValue;
  warnColor?: ColorValue;
  errorColor?: ColorValue;
  successColor?: ColorValue;
  titleNumOfLines?: number;
  messageNumOfLines?: number;
  titleStyle?: StyleProp<TextStyle>;
  messageStyle?: StyleProp<TextStyle>;
  /** If false, the banner leaves the phone's status bar unchanged. */
  updateStatusBar?: boolean;
  /** Whether the status bar gets `activeStatusBarStyle` while a message is shown. */
  showStatusBar?: boolean;
  activeStatusBarStyle?: StatusBarStyle;
  /** Style of the status bar after each message. */
  inactiveStatusBarStyle?: StatusBarStyle;
}

/**
 * A coloured banner that slides in over the top of the screen. It shows one message at a time, and moves on after a
 * second if another one is waiting.
 */
export const NotifyBanner = memo(function NotifyBanner({
  ref,
  timeDissmiss = 2000,
  autoHide = true,
  infoColor = '#2B73B6',
  warnColor = '#cd853f',
  errorColor = '#cc3232',
  successColor = '#32A54A',
  titleNumOfLines = MAX_LINES,
  messageNumOfLines = MAX_LINES,
  titleStyle,
  messageStyle,
  updateStatusBar = true,
  showStatusBar = false,
  activeStatusBarStyle = 'light-content',
  inactiveStatusBarStyle = 'light-content',
}: NotifyBannerProps) {
  const [{ message, count }, setMessage] = useReducer(reduceBanner, { count: 0 });
  const [isPressable, setIsPressable] = useState(false);
  const [banner] = useState(() => createBanner(setMessage, setIsPressable));
  useImperativeHandle(ref, () => {
    const show = (options: NotifyOptions) =>
      banner.show({
        autoHide,
        ...options,
        timeDissmiss: options?.timeDissmiss ?? options?.timeDismiss ?? timeDissmiss,
      });
    return { show, pushNotify: show, hide: banner.hide };
  }, [banner, autoHide, timeDissmiss]);
  useEffect(() => banner.dispose, [banner]);
  useEffect(() => {
    if (!message || !updateStatusBar) return;
    if (showStatusBar) StatusBar.setBarStyle(activeStatusBarStyle, true);
    return () => StatusBar.setBarStyle(inactiveStatusBarStyle, true);
  }, [message, updateStatusBar, showStatusBar, activeStatusBarStyle, inactiveStatusBarStyle]);

  if (!message) return null;
  const success = { color: successColor, textColor: 'black', icon: 'check-circle' };
  const warning = { color: warnColor, textColor: 'black', icon: 'warning' };
  const typeStyles: Record<string, typeof success> = {
    info: { color: infoColor, textColor: 'white', icon: 'info' },
    error: { color: errorColor, textColor: 'white', icon: 'error' },
    warning,
    warn: warning,
  };
  const { color, textColor, icon } = typeStyles[message.type ?? ''] ?? success;
  return (
    <Animated.View
      {...banner.panHandlers}
      style={[
        styles.banner,
        !isPressable && styles.slidingIn,
        { backgroundColor: color, transform: [{ translateY: banner.position }] },
      ]}
    >
      <Pressable role="alert" onPress={banner.dismissAll} style={styles.row}>
        <Icon name={icon} size={36} color={textColor} />
        <View style={styles.texts}>
          <ErrorBoundary key={count}>
            <Text numberOfLines={titleNumOfLines} style={[styles.text, { color: textColor }, titleStyle]}>
              {message.title}
            </Text>
            {!!message.message && (
              <Text
                numberOfLines={messageNumOfLines}
                style={[styles.text, { color: textColor }, messageStyle]}
              >
                {message.message}
              </Text>
            )}
          </ErrorBoundary>
        </View>
      </Pressable>
    </Animated.View>
  );
});

interface BannerState {
  message?: NotifyOptions;
  /** Changes with each message. As a `key`, it resets the error boundary. */
  count: number;
}

const reduceBanner = ({ count }: BannerState, message: NotifyOptions | undefined): BannerState => ({
  message,
  count: count + 1,
});

function createBanner(
  setMessage: (message: NotifyOptions | undefined) => void,
  setIsPressable: (isPressable: boolean) => void,
) {
  let queue: NotifyOptions[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;
  let shownAt = 0;
  const slide = new Animated.Value(0);
  const drag = new Animated.Value(0);

  /** `onEnd` isn't called if another slide interrupts this one. */
  const slideTo = (toValue: number, onEnd: () => void) =>
    Animated.timing(slide, {
      toValue,
      duration: SLIDE_MS,
      easing: Easing.inOut(Easing.cubic),
      useNativeDriver: nativeDriver,
    }).start(({ finished }) => finished && onEnd());

  const showFirst = () => {
    const [message] = queue;
    clearTimeout(timer);
    drag.setValue(0);
    setMessage(message);
    announce([message.title, message.message].filter(Boolean).join('. '));
    shownAt = Date.now();
    slideTo(SLIDE_DISTANCE, () => {
      afterPress(() => setIsPressable(true));
      scheduleEnd();
    });
  };

  const scheduleEnd = () => {
    clearTimeout(timer);
    const [message, next] = queue;
    if (next) timer = setTimeout(showNext, shownAt + MIN_SHOW_MS - Date.now());
    else if (message.autoHide !== false) timer = setTimeout(hide, message.timeDissmiss);
  };

  const showNext = () => {
    queue.shift();
    showFirst();
  };

  const hide = () => {
    clearTimeout(timer);
    const [hiddenMessage] = queue;
    slideTo(0, () => {
      if (queue[0] === hiddenMessage) queue.shift();
      setIsPressable(false);
      if (queue.length) showFirst();
      else setMessage(undefined);
    });
  };

  const dismissAll = () => {
    hide();
    queue = [];
  };

  const handleRelease = (_: unknown, { dy }: { dy: number }) => {
    swallowClick();
    if (dy < -DISMISS_DISTANCE) return dismissAll();
    Animated.spring(drag, {
      toValue: 0,
      damping: 8,
      mass: 1,
      stiffness: 200,
      overshootClamping: true,
      useNativeDriver: nativeDriver,
    }).start();
  };

  return {
    position: Animated.add(slide, drag),
    panHandlers: PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dy }) => dy < -4,
      onPanResponderMove: (_, { dy }) => drag.setValue(Math.min(dy, 0)),
      onPanResponderRelease: handleRelease,
      onPanResponderTerminate: handleRelease,
    }).panHandlers,
    dismissAll,
    hide,
    show(message: NotifyOptions) {
      if (!message?.title) return;
      // If several presses fail with the same message, the banner stays longer instead of appearing again.
      const isRepeated = isSame(queue.at(-1), message);
      if (isRepeated) queue.pop();
      queue.push(message);
      if (isRepeated || queue.length > 1) scheduleEnd();
      else showFirst();
    },
    dispose: () => clearTimeout(timer),
  };
}

const isSame = (one: NotifyOptions | undefined, other: NotifyOptions): boolean =>
  one?.title === other.title && one?.message === other.message && one?.type === other.type;

const styles = StyleSheet.create({
  banner: {
    userSelect: 'none',
    position: 'absolute',
    top: -SLIDE_DISTANCE - EXTRA_HEIGHT,
    left: 0,
    right: 0,
    paddingTop: EXTRA_HEIGHT,
  },
  /** While the banner slides in, it ignores presses, which go to the views below. */
  slidingIn: { pointerEvents: 'none' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    paddingRight: 16 + ribbonWidth,
    paddingTop: Math.max(16, topBarHeight),
  },
  texts: { flex: 1 },
  text: { fontSize: common().FONT_SIZE_CONTENT, fontWeight: 'normal' },
});
