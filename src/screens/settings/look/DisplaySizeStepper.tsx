import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DISPLAY_SETTING, type DisplaySizeKey } from '@/store/displaySizes';
import { settingStrings } from '@/strings';
import { SnapView, type SnapViewHandle } from '@/ui/drag/SnapView';
import { PressArea } from '@/ui/press/PressArea';
import { paneWidth } from '@/ui/screenSize';
import { getSliderAccessibilityProps } from '@/ui/sliders/sliderAccessibilityProps';
import { common } from '@/ui/theme';

interface DisplaySizeStepperProps {
  label: string;
  level: DisplaySizeKey;
  onChange: (level: DisplaySizeKey) => void;
}

const LABEL_WIDTH = 80;
const RADIUS = 15;
/** Length of the track. It is shorter on narrow phones, so that the labels at its ends fit. */
const length = Math.min(300, paneWidth - 32 - LABEL_WIDTH);
const lastIndex = DISPLAY_SETTING.length - 1;
const points = DISPLAY_SETTING.map((_size, index) => (length * index) / lastIndex);

/** Slider with a thumb that snaps to the levels. */
export function DisplaySizeStepper({ label, level, onChange }: DisplaySizeStepperProps) {
  const index = DISPLAY_SETTING.findIndex(({ key }) => key === level);
  const [initialIndex] = useState(index);
  const thumb = useRef<SnapViewHandle>(null);
  /** Level that the thumb is moving to, so that two quick steps add up. */
  const target = useRef(index);
  const moveTo = (newIndex: number) => {
    target.current = Math.min(Math.max(newIndex, 0), lastIndex);
    thumb.current?.snapTo({ index: target.current });
  };
  const titles = {
    Medium: settingStrings.medium,
    Normal: settingStrings.normal,
    Large: settingStrings.large,
  };
  const moveBy = (steps: number) => moveTo(target.current + steps);
  return (
    <View style={styles.stepper}>
      <View
        {...getSliderAccessibilityProps({
          label,
          min: 0,
          max: lastIndex,
          value: index,
          valueText: titles[level],
          moveBy,
        })}
        style={styles.area}
      >
        <View style={styles.track} />
        {points.map((left) => (
          <View key={left} style={[styles.tick, { left }]} />
        ))}
        <SnapView
          ref={thumb}
          axis="x"
          points={points}
          initialIndex={initialIndex}
          isBounded
          onSnap={(newIndex) => {
            target.current = newIndex;
            onChange(DISPLAY_SETTING[newIndex].key);
          }}
          style={styles.thumb}
        >
          {null}
        </SnapView>
      </View>
      <View style={styles.labels}>
        {DISPLAY_SETTING.map(({ key }, levelIndex) => (
          <PressArea key={key} tabIndex={-1} onPress={() => moveTo(levelIndex)} style={styles.label}>
            <Text numberOfLines={2} style={styles.text}>
              {titles[key]}
            </Text>
          </PressArea>
        ))}
      </View>
    </View>
  );
}

const palette = common();

const styles = StyleSheet.create({
  stepper: { alignItems: 'center', paddingVertical: 12 },
  area: { width: length, height: 2 * RADIUS, justifyContent: 'center' },
  track: { height: 2, backgroundColor: palette.COLOR_TEXT_NORMAL },
  tick: {
    position: 'absolute',
    width: 2,
    height: 12,
    marginLeft: -1,
    backgroundColor: palette.COLOR_TEXT_NORMAL,
  },
  thumb: {
    position: 'absolute',
    left: -RADIUS,
    width: 2 * RADIUS,
    height: 2 * RADIUS,
    borderRadius: RADIUS,
    backgroundColor: 'white',
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.4)',
  },
  labels: { flexDirection: 'row', justifyContent: 'space-between', width: length + LABEL_WIDTH },
  label: {
    width: LABEL_WIDTH,
    alignItems: 'center',
    paddingVertical: 6,
    borderRadius: 8,
    overflow: 'hidden',
  },
  text: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_SMALL, textAlign: 'center' },
});
