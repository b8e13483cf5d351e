import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { hex2Hsv, hsv2Hex } from '@/devices';
import { ValueSlider } from '@/ui/sliders';
import { common } from '@/ui/theme';

const palette = common();

interface ColorBrightnessProps {
  title: string;
  /** Colour as "#rrggbb", like the one passed to `onChoose`. */
  color: string;
  onChoose: (color: string) => void;
}

/** Slider for a colour's brightness. Black has no hue, so the slider turns it into grey. */
export function ColorBrightness({ title, color, onChoose }: ColorBrightnessProps) {
  const [dragged, setDragged] = useState<number>();
  const hsv = hex2Hsv(color);
  const percentage = `${dragged ?? hsv.v}%`;
  return (
    <View style={styles.block}>
      <View style={styles.line}>
        <Text style={styles.text}>{title}</Text>
        <Text style={styles.text}>{percentage}</Text>
      </View>
      <ValueSlider
        label={title}
        value={dragged ?? hsv.v}
        valueText={percentage}
        lowerColor={palette.SLIDER_ACTIVE_COLOR}
        upperColor={palette.SLIDER_INACTIVE_COLOR}
        onValueChange={setDragged}
        onSlidingComplete={(v) => {
          setDragged(undefined);
          onChoose(hsv2Hex({ ...hsv, v }));
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginTop: 22 },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  text: { fontSize: palette.FONT_SIZE_TITLE, color: palette.COLOR_TEXT_NORMAL },
});
