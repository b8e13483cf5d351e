import { useState } from 'react';
import { LayoutAnimation, StyleSheet, Text, View } from 'react-native';
import { DEVICE_TRAIT, getColorFromLevel, getLevelFromColor } from '@/devices';
import type { DeviceCommand, States } from '@/store/types';
import { deviceStrings } from '@/strings';
import { Icon } from '@/ui/Icon';
import { CustomLayoutSpring } from '@/ui/layoutAnimations';
import { PressArea } from '@/ui/press/PressArea';
import { windowSize } from '@/ui/screenSize';
import { ValueSlider } from '@/ui/sliders';
import { common } from '@/ui/theme';
import { ColorWheel } from './ColorWheel';
import { hex2Hsv, hsv2Hex } from './hsv';

const { OnOff, ColorSpectrum } = DEVICE_TRAIT;
const palette = common();

interface ColorControlPanelProps {
  states?: States;
  /** Gets the command of each change. */
  onControl?: (command: DeviceCommand) => void;
  /** Gets the states after each change. */
  onChangColor?: (states: States) => void;
}

export const PRESET_COLORS = ['#ff0000', '#ffff00', '#00ff00', '#0000ff', '#00ffff'];

const BLACK = '#000000';
const CIRCLE_SIZE = Math.min(400, windowSize.width - 40);
const off: States = { [OnOff]: { on: false }, [ColorSpectrum]: { colorSpectrum: '00:00:00' } };
const lit = (colorSpectrum: string): States => ({
  [OnOff]: { on: true },
  [ColorSpectrum]: { colorSpectrum },
});

export const colorOf = (states?: States) => states?.[ColorSpectrum]?.colorSpectrum as string | undefined;
export const isLit = (states: States) => colorOf(states) !== '00:00:00';

/** A light's colour: five to choose from, all of them on a wheel, and how bright. */
export function ColorControlPanel({ states: given = off, onControl, onChangColor }: ColorControlPanelProps) {
  const [states, setStates] = useState(given);
  const [isOn, setIsOn] = useState(!!colorOf(given) && isLit(given));
  const [dragged, setDragged] = useState<number>();

  // The light's news replace what was chosen here.
  const [seen, setSeen] = useState(given);
  if (seen !== given) {
    setSeen(given);
    setStates(given);
  }

  const change = (command: DeviceCommand, next: States, on: boolean) => {
    onControl?.(command);
    onChangColor?.(next);
    setStates(next);
    setIsOn(on);
  };
  const choose = (hex: string) => {
    const colorSpectrum = getLevelFromColor(hex);
    const on = hex !== BLACK;
    change({ command: ColorSpectrum, params: { colorSpectrum } }, on ? lit(colorSpectrum) : off, on);
  };

  const color = getColorFromLevel(colorOf(states));
  const hsv = hex2Hsv(color);
  const brightness = dragged ?? hsv.v;

  return (
    <View style={styles.panel}>
      <View style={styles.presets}>
        {PRESET_COLORS.map((preset) => (
          <PressArea
            key={preset}
            accessibilityLabel={preset}
            onPress={() => {
              LayoutAnimation.configureNext(CustomLayoutSpring);
              choose(preset);
            }}
            style={styles.ring}
          >
            <View style={[styles.preset, { backgroundColor: preset }]} />
          </PressArea>
        ))}
        <PressArea
          role="switch"
          aria-checked={isOn}
          accessibilityLabel={deviceStrings.onOff}
          onPress={() => change({ command: OnOff, params: { on: !isOn } }, off, !isOn)}
          style={[styles.ring, styles.power]}
        >
          <Icon name="icon-ir-fan-power" size={24} color={isOn ? 'white' : 'black'} />
        </PressArea>
      </View>
      <View style={styles.circle}>
        <View style={styles.light} />
        <ColorWheel
          diameter={CIRCLE_SIZE - 68}
          initialColor={color}
          onColorChange={(picked) => choose(hsv2Hex(picked))}
        />
      </View>
      <View style={styles.brightness}>
        <View style={styles.line}>
          <Text style={styles.text}>{deviceStrings.lightRGB}</Text>
          <Text style={styles.text}>{brightness}%</Text>
        </View>
        <ValueSlider
          label={deviceStrings.lightRGB}
          value={brightness}
          valueText={`${brightness}%`}
          lowerColor={palette.SLIDER_ACTIVE_COLOR}
          upperColor={palette.SLIDER_INACTIVE_COLOR}
          onValueChange={setDragged}
          onSlidingComplete={(v) => {
            setDragged(undefined);
            choose(hsv2Hex({ ...hsv, v }));
          }}
        />
      </View>
    </View>
  );
}

const BUTTON_SIZE = 45;

const styles = StyleSheet.create({
  panel: { width: CIRCLE_SIZE, alignItems: 'center', pointerEvents: 'box-none' },
  presets: {
    width: CIRCLE_SIZE,
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    marginBottom: 25,
    pointerEvents: 'box-none',
  },
  ring: {
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    borderRadius: BUTTON_SIZE / 2,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.3)',
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'black',
  },
  preset: { width: 39, height: 39, borderRadius: 19.5 },
  power: { backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  circle: {
    width: CIRCLE_SIZE,
    height: CIRCLE_SIZE,
    borderRadius: CIRCLE_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.2)',
  },
  light: {
    ...StyleSheet.absoluteFill,
    borderRadius: CIRCLE_SIZE / 2,
    boxShadow: `0 0 20px ${palette.BACKGROUND_COLOR_BUTTON_ACTIVE}`,
    opacity: 0.6,
    pointerEvents: 'none',
  },
  brightness: { width: CIRCLE_SIZE, marginTop: 22 },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  text: { fontSize: palette.FONT_SIZE_TITLE, color: palette.COLOR_TEXT_NORMAL },
});
