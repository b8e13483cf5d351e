/*
 * Shows one picture at a time from a list of URLs and keeps only its index as state. Swipes, which
 * `useZoom` recognizes, and the two arrow buttons both go through `changePicture`, which resets
 * the zoom before it moves the index. The hook's `style` moves and scales the picture, while its
 * `panHandlers` sit on the still view around it.
 */
import { useState } from 'react';
import { Animated, Image, StyleSheet, View, type ViewStyle } from 'react-native';
import { ModalLayer } from '@/platform/views/ModalLayer';
import { ButtonIcon } from '../buttons';
import { uiStrings } from '../uiStrings';
import { useZoom } from './useZoom';

interface PictureViewerProps {
  urls: readonly string[];
  /** Index of the picture to show first. */
  initialIndex: number;
  /**
   * Names the layer and, with a number that counts from 1, the picture: "Photo" becomes "Photo 1"
   * at index 0.
   */
  label: string;
  onClose: () => void;
}

/** Full-screen viewer for pictures. The user can zoom them, and swipe from one to the next. */
export function PictureViewer({ urls, initialIndex, label, onClose }: PictureViewerProps) {
  // `initialIndex` counts only on the first render. A later change of the prop doesn't switch the
  // picture.
  const [index, setIndex] = useState(initialIndex);
  const changePicture = (by: number) => {
    // The arrows are disabled at the ends, but swipes aren't. A swipe back at index 0 looks up
    // `urls[-1]`, finds undefined and changes nothing.
    if (!urls[index + by]) return;
    // Without this, the next picture would take over the zoom and offset of the last one.
    reset();
    setIndex(index + by);
  };
  const { panHandlers, style, reset } = useZoom({ onChangePicture: changePicture, onClose });
  return (
    <ModalLayer animationType="fade" label={label} onRequestClose={onClose}>
      <View style={styles.screen}>
        <View {...panHandlers} style={[StyleSheet.absoluteFill, draggableStyle]}>
          <Animated.View style={[styles.full, style]}>
            <Image
              source={{ uri: urls[index] }}
              resizeMode="contain"
              accessibilityLabel={`${label} ${index + 1}`}
              style={styles.full}
            />
          </Animated.View>
        </View>
        <View style={styles.top}>
          <ButtonIcon iconName="clear" accessibilityLabel={uiStrings.close} onPress={onClose} />
        </View>
        <View style={styles.bottom}>
          <ButtonIcon
            iconName="chevron-left"
            accessibilityLabel={uiStrings.previousPicture}
            disable={index === 0}
            onPress={() => changePicture(-1)}
          />
          <ButtonIcon
            iconName="chevron-right"
            accessibilityLabel={uiStrings.nextPicture}
            disable={index >= urls.length - 1}
            onPress={() => changePicture(1)}
          />
        </View>
      </View>
    </ModalLayer>
  );
}

/** Keeps browsers from scrolling or selecting while the user drags the picture. */
const draggableStyle = { touchAction: 'none', userSelect: 'none' } as ViewStyle;

/**
 * `full` ignores touches so that they land on the view with the pan handlers. `box-none` lets
 * touches between the two arrows through to the picture as well.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.95)', overflow: 'hidden' },
  full: { flex: 1, pointerEvents: 'none' },
  top: { position: 'absolute', top: 40, right: 16 },
  bottom: {
    position: 'absolute',
    left: 16,
    right: 16,
    bottom: 32,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
});
