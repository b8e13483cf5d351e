/*
 * Shows one banner at a time in a view that snaps between a point above the top edge and the edge
 * itself. `show` fills the banner, announces its title, slides it down and may start a timer that
 * hides it. The timer, a drag and `hide` all end in `handleSnap`, the one place that takes the
 * next message from the queue. `state.shown` marks the banner as occupied, from `show` until the
 * view has snapped back up.
 */
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import type { NotifyOptions } from '@/handles/overlays';
import { announce } from '@/platform/views/announce';
import { Blur } from '../Blur';
import { SnapView, type SnapViewHandle, type SnapViewProps } from '../drag/SnapView';
import { Icon } from '../Icon';
import { paddingX } from '../layout';

interface BannerOptions extends Partial<Omit<NotifyOptions, 'timeDissmiss'>> {
  /** Renders the whole content of the banner. */
  renderItem?: () => ReactNode;
  style?: StyleProp<ViewStyle>;
  /**
   * The text colour of the banner's type wins over a colour set here, just as its background wins
   * over one in `style`.
   */
  titleStyle?: StyleProp<TextStyle>;
}

export interface BannerHandle {
  /** Shows a banner at once, in place of the current one. */
  show(options?: BannerOptions): void;
  /**
   * Leaves the queue as it is, so the next queued banner appears once this one is out of view.
   */
  hide(): void;
  /** Shows a banner after the current one and those in the queue. Ignored if one of them has the same title. */
  pushNotify(options: BannerOptions): void;
}

interface BannerStyle {
  backgroundColor: string;
  color: string;
  icon: string;
}

export interface SmartNotifyProps {
  ref?: Ref<BannerHandle>;
  height?: number;
  backgroundColor?: ColorValue;
  blurOverlay?: boolean;
  /**
   * Also used when a banner has no type, or one other than `warning` and `error`.
   */
  successStyle?: BannerStyle;
  warningStyle?: BannerStyle;
  errorStyle?: BannerStyle;
  onShow?: () => void;
  /**
   * Called after each banner, also between two queued ones, before the next one is shown.
   */
  onHide?: () => void;
  /** Additional props for the draggable view. They can't override the props that the banner sets itself. */
  interactableProp?: Partial<SnapViewProps>;
}

/**
 * Also applies when `timeDismiss` is 0.
 */
const HIDES_AFTER_MS = 2000;
const ABOVE = 0;
const IN_VIEW = 1;
const success = { backgroundColor: '#28a745', color: 'white', icon: 'notifications' };
const warning = { backgroundColor: '#ffc107', color: 'white', icon: 'warning' };
const error = { backgroundColor: '#dc3545', color: 'white', icon: 'error' };

/**
 * A banner that slides down from the top edge and shows queued messages one after another. The app's screens call
 * `showBanner` from `handles/feedback` instead.
 */
export function SmartNotify({
  ref,
  height = 54 + paddingX,
  backgroundColor = 'transparent',
  blurOverlay = false,
  successStyle = success,
  warningStyle = warning,
  errorStyle = error,
  onShow,
  onHide,
  interactableProp,
}: SmartNotifyProps) {
  const [data, setData] = useState<BannerOptions>();
  const bar = useRef<SnapViewHandle>(null);
  // Kept outside React state, because calls in a row have to see each other's changes before the
  // next render. If A, B and B are pushed at once, A is shown, B waits and the second B is
  // ignored.
  const state = useRef({
    queue: [] as BannerOptions[],
    shown: undefined as BannerOptions | undefined,
  }).current;
  const hideTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(hideTimer.current), []);

  const hide = () => bar.current?.snapTo({ index: ABOVE });
  const show = (options?: BannerOptions) => {
    // The empty object stands for a banner without options, so that `state.shown` still counts as
    // occupied.
    state.shown = options ?? {};
    setData(state.shown);
    if (options?.title) announce(options.title);
    bar.current?.snapTo({ index: IN_VIEW });
    // No timer starts for options without `autoHide`. A call without any options does start one.
    if (options && !options.autoHide) return;
    // Stops the timer of a banner that this one replaces, which would otherwise hide the new one
    // too early.
    clearTimeout(hideTimer.current);
    hideTimer.current = setTimeout(hide, options?.timeDismiss || HIDES_AFTER_MS);
  };
  const handleSnap = (index: number) => {
    if (index === IN_VIEW) {
      onShow?.();
      return;
    }
    // The banner may have been dragged away before its time was up. Its timer would then hide the
    // next banner.
    clearTimeout(hideTimer.current);
    state.shown = undefined;
    onHide?.();
    const next = state.queue.shift();
    // The content is only cleared here, with the view above the edge, so a banner never slides out
    // empty.
    if (next) show(next);
    else setData(undefined);
  };
  useImperativeHandle(ref, () => ({
    show,
    hide,
    pushNotify(options) {
      // Titles are compared as they are, so two banners without a title count as equal, even if
      // their `renderItem` differs.
      if (!state.shown) show(options);
      else if (![state.shown, ...state.queue].some(({ title }) => title === options.title)) {
        state.queue.push(options);
      }
    },
  }));

  const bannerStyle =
    data?.type === 'warning' ? warningStyle : data?.type === 'error' ? errorStyle : successStyle;
  // `renderItem` replaces the whole row, so the type's colours, `style` and `titleStyle` then have
  // no effect. With neither `renderItem` nor a title, the bar has no row.
  return (
    <SnapView
      {...interactableProp}
      ref={bar}
      axis="y"
      points={[-height, 0]}
      initialIndex={ABOVE}
      isBounded
      onSnap={handleSnap}
      style={[styles.bar, { height, backgroundColor }]}
    >
      {blurOverlay && <Blur amount={11} />}
      {data?.renderItem
        ? data.renderItem()
        : !!data?.title && (
            <View
              role="alert"
              style={[styles.row, data.style, { backgroundColor: bannerStyle.backgroundColor }]}
            >
              <Icon name={bannerStyle.icon} size={24} color={bannerStyle.color} />
              <Text numberOfLines={1} style={[styles.title, data.titleStyle, { color: bannerStyle.color }]}>
                {data.title}
              </Text>
            </View>
          )}
    </SnapView>
  );
}

/**
 * The top padding of the row equals the `paddingX` in the default height, which leaves 54 for the
 * icon and the title.
 */
const styles = StyleSheet.create({
  bar: { position: 'absolute', top: 0, left: 0, right: 0 },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 10, paddingTop: paddingX },
  title: { flexShrink: 1, marginLeft: 10, fontSize: 17, fontWeight: '400' },
});
