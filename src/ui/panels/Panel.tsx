/*
 * Shows a card that moves between three snap points: above the screen, in the middle and below it.
 * `show` stores the title and body and snaps the card to the middle, while `hide` and `onClose`
 * send it down. `SnapView` reports the point it snaps to, also after a drag, and `isInView`
 * follows from that. This state decides whether the card is blurred, takes input and is visible to
 * screen readers.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type ColorValue, ScrollView, StyleSheet, Text, View } from 'react-native';
import { setInert } from '@/platform/input/inert';
import { Blur } from '../Blur';
import { ButtonIcon } from '../buttons';
import { SnapView, type SnapViewHandle } from '../drag/SnapView';
import { useScreenSize } from '../screenSize';
import { uiStrings } from '../uiStrings';

interface PanelData {
  title?: string;
  /** The lines of the body. */
  content?: { row: string }[];
  /** Renders the body instead of `content`. */
  renderContent?: () => ReactNode;
}

export interface PanelHandle {
  show(data: PanelData): void;
  hide(): void;
  /** Hides the panel and removes its content at once. */
  onClose(): void;
}

interface PanelProps {
  ref?: Ref<PanelHandle>;
  width?: number;
  height?: number;
  /**
   * Drawn over the dark blur, so the transparent default shows just the blur.
   */
  backgroundColor?: ColorValue;
  borderRadius?: number;
}

const TOP = 55;
/**
 * Index into the `points` of the `SnapView`, like `BELOW`. Index 0 is the point above the screen,
 * which no call here snaps to.
 */
const IN_VIEW = 1;
const BELOW = 2;

/** A card with a title that slides into the middle of the screen and can be dragged away. */
export function Panel({
  ref,
  width: fixedWidth,
  height: fixedHeight,
  backgroundColor = 'transparent',
  borderRadius = 8,
}: PanelProps) {
  const screen = useScreenSize();
  // Leaves 16 free on both sides, up to a width of 360: a screen 375 wide gives 343, one 800 wide
  // gives 360.
  const width = fixedWidth ?? Math.min(screen.width - 32, 360);
  // On a screen 600 high the card is 480 high and its middle point is (600 - 480) / 2 = 60,
  // counted from the top of the area, which itself starts at `TOP`.
  const height = fixedHeight ?? Math.min(screen.height - 120, 540);
  const [data, setData] = useState<PanelData>();
  const [isInView, setIsInView] = useState(false);
  const card = useRef<SnapViewHandle>(null);
  // Keeps the data, so the card slides out with its content.
  const hide = () => card.current?.snapTo({ index: BELOW });
  // Also used by the close button. The content goes at once, so the card is empty while it slides
  // down, and a body from `renderContent` unmounts right away.
  const close = () => {
    hide();
    setData(undefined);
  };
  useImperativeHandle(ref, () => ({
    show(shown) {
      setData(shown);
      // Set here rather than left to `onSnap`, so that the card already has its blur and takes
      // input while it slides in.
      setIsInView(true);
      card.current?.snapTo({ index: IN_VIEW });
    },
    hide,
    onClose: close,
  }));

  // The area clips the card at its edges and lets touches beside the card through to the screen
  // below. In the body, `renderContent` wins over `content`, and an empty `content` renders
  // nothing.
  return (
    <View ref={(view) => setInert(view, !isInView)} aria-hidden={!isInView} style={styles.area}>
      <SnapView
        ref={card}
        axis="y"
        points={[-screen.height, (screen.height - height) / 2, screen.height]}
        initialIndex={BELOW}
        onSnap={(index) => setIsInView(index === IN_VIEW)}
        style={{ width, height, left: (screen.width - width) / 2, borderRadius, overflow: 'hidden' }}
      >
        {/* Android would redraw all screens for the blur, even while the panel is outside the window. */}
        {isInView && <Blur tint="dark" />}
        <View style={[styles.card, { backgroundColor }]}>
          <View style={styles.header}>
            <Text style={styles.title}>{data?.title}</Text>
            <ButtonIcon
              iconName="close"
              accessibilityLabel={uiStrings.close}
              onPress={close}
              style={styles.close}
            />
          </View>
          <View style={styles.body}>
            {data?.renderContent
              ? data.renderContent()
              : !!data?.content?.length && (
                  <ScrollView>
                    {data.content.map(({ row }, index) => (
                      // biome-ignore lint/suspicious/noArrayIndexKey: lines may repeat
                      <Text key={index} style={styles.line}>
                        {row}
                      </Text>
                    ))}
                  </ScrollView>
                )}
          </View>
        </View>
      </SnapView>
    </View>
  );
}

/**
 * The close button is positioned absolutely, so it takes no room in the header and the title stays
 * centred over the full width.
 */
const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    top: TOP,
    left: 0,
    right: 0,
    bottom: 0,
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
  card: { flex: 1 },
  header: {
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.2)',
  },
  title: { color: 'white', fontSize: 16, fontWeight: 'bold' },
  close: { position: 'absolute', right: 0, height: 44 },
  body: { flex: 1, padding: 12 },
  line: { color: 'white' },
});
