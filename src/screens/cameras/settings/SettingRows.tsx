/*
 * Rows shared by the editors of camera settings. The inputs keep no state of their own: they show
 * the value they are given and report changes through `onChange`, and the editor has to store the
 * new value and pass it back.
 */
import { LayoutAnimation, StyleSheet, Text, View } from 'react-native';
import { cameraStrings } from '@/strings';
import { Row, RowGroup, RowInput, RowSwitch } from '@/ui';
import { CustomLayoutLinear } from '@/ui/motion/layoutAnimations';
import { ValueSlider } from '@/ui/sliders/ValueSlider';
import { common } from '@/ui/theme';

/**
 * Stored values can be numbers or text. `LevelRow` converts them for its slider: "50" becomes 50,
 * and text that isn't a number becomes 0, though the title prints it unchanged.
 */
type Level = number | string;

interface LevelRowProps {
  title: string;
  value?: Level;
  unit?: string;
  max?: number;
  /** Explains what the level does. */
  hint?: string;
  onChange: (value: number) => void;
}

/** Row with a slider for a level. */
export const LevelRow = ({ title, value = 0, unit = '', max = 100, hint, onChange }: LevelRowProps) => (
  <View style={styles.level}>
    <View style={styles.block}>
      <Row leftTitle={title} rightTitle={`${value}${unit}`} />
    </View>
    <ValueSlider
      label={title}
      value={Number(value) || 0}
      max={max}
      lowerColor={palette.SLIDER_LOWER_TRACK_COLOR}
      onValueChange={onChange}
    />
    {!!hint && <Hint text={hint} />}
  </View>
);

export const Hint = ({ text }: { text: string }) => <Text style={styles.hint}>{text}</Text>;

export const Heading = ({ text }: { text: string }) => (
  <Text role="heading" style={styles.heading}>
    {text}
  </Text>
);

interface EnableRowProps {
  isOn: boolean;
  onChange: (isOn: boolean) => void;
}

/** Switch that turns a kind of detection on. While the switch is off, the screen hides all other settings. */
export const EnableRow = ({ isOn, onChange }: EnableRowProps) => (
  <RowGroup>
    <RowSwitch
      leftTitle={cameraStrings.enable}
      isCheck={isOn}
      onChange={({ checked }) => {
        // Has to come before `onChange`, because it animates the next layout, in which the other
        // settings appear or vanish.
        LayoutAnimation.configureNext(CustomLayoutLinear);
        onChange(checked);
      }}
    />
  </RowGroup>
);

interface NumberRowProps {
  title: string;
  placeholder?: string;
  value?: Level;
  /**
   * Gets a number above zero or the text "0": "07" gives 7, while "-5", "x" and an empty field
   * give "0".
   */
  onChange: (value: Level) => void;
}

/** Input for a number of up to two digits. The value of an empty field is "0". */
export const NumberRow = ({ title, placeholder = title, value, onChange }: NumberRowProps) => (
  <RowInput
    leftTitle={title}
    leftRightRatio={false}
    placeholder={placeholder}
    value={String(value ?? '')}
    maxLength={2}
    keyboardType="numeric"
    returnKeyType="done"
    onChangeText={(text) => onChange((text && Math.max(Number.parseInt(text, 10) || 0, 0)) || '0')}
  />
);

/**
 * Defined below the components that use it, which works because they read it only when they
 * render.
 */
const palette = common();
const styles = StyleSheet.create({
  level: { gap: 4 },
  block: { borderRadius: 10, overflow: 'hidden' },
  heading: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_TITLE },
  hint: { color: palette.COLOR_TEXT_ACTIVE, fontSize: palette.FONT_SIZE_CONTENT },
});
