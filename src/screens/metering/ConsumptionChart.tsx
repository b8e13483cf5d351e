/*
 * Draws the usage of one supply: a total and a bill at the top, a line for the period, and a bar
 * for each place. The total, the bill and the labels are fixed texts from lookup tables, whose
 * keys also define the types of the props. The line and the bars are drawn from the random source
 * during the render itself, so they are not kept anywhere between renders.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/ui/Icon';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { UsageLine } from './UsageLine';

/**
 * The keys of this table become the type of the supply prop, so a new entry here is accepted by
 * the chart at once. Place names serve as React keys and must differ within a supply.
 */
const supplies = {
  water: {
    glyph: { name: 'water', size: 32 },
    unit: 'gal',
    bill: '700',
    places: ['Washroom 1', 'Washroom 2', 'Washroom 3'],
  },
  gas: { glyph: { name: 'fire', size: 28 }, unit: 'kg', bill: '897', places: ['Kitchen 1', 'Kitchen 2'] },
};

/**
 * Each text is also a React key, so none may repeat within a period; that is why the daily hours
 * are listed once and shared by AM and PM. The number of labels is independent of the number of
 * points: 12, 7 or 9 labels stand below a line of six points.
 */
const labels = {
  daily: ['12', '1', '2', '3', '4', '5', '6', '7', '8', '9', '10', '11'],
  weekly: ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'],
  monthly: ['Jan', 'Feb', 'Mar', 'April', 'May', 'Jun', 'July', 'Aug', 'Sept'],
};

export type Supply = keyof typeof supplies;

interface ConsumptionChartProps {
  supply: Supply;
  /**
   * Selects the labels. Only the daily period also shows the AM and PM buttons.
   */
  period: keyof typeof labels;
  /** Returns numbers from 0 to below 1. */
  random?: () => number;
}

/**
 * Number of values in the line, the same for each period.
 */
const POINTS = 6;
/**
 * The names are both the button texts and the values of the selected half, so the initial state
 * below has to be one of them.
 */
const HALVES = ['AM', 'PM'];

/** Chart of what a home used in a period. Each render shows new random figures. */
export function ConsumptionChart({ supply, period, random = Math.random }: ConsumptionChartProps) {
  const { glyph, unit, bill, places } = supplies[supply];
  // Decides only which button looks selected. No figure is calculated from it: setting it causes a
  // render, and that render draws the new figures.
  const [half, setHalf] = useState('AM');
  // Runs before the places draw theirs, so a water chart calls the random source 6 + 3 = 9 times
  // in a render and a gas chart 6 + 2 = 8 times. The values lie from 0 to below 100.
  const values = Array.from({ length: POINTS }, () => 100 * random());
  return (
    <View style={styles.page}>
      <View style={styles.line}>
        <View>
          <Text style={styles.note}>Total Home</Text>
          <View style={styles.figures}>
            <Icon {...glyph} color={palette.COLOR_ICON_NORMAL} />
            <Text style={styles.figure}>11</Text>
            <Text style={styles.note}>{unit}</Text>
          </View>
        </View>
        <View>
          <Text style={styles.note}>Expected Bill</Text>
          <View style={styles.figures}>
            <Icon name="rupee" size={40} color={palette.COLOR_ICON_NORMAL} />
            <Text style={styles.figure}>{bill}</Text>
          </View>
        </View>
      </View>
      <UsageLine values={values} />
      {period === 'daily' && (
        <View style={styles.halves}>
          {HALVES.map((name) => (
            <PressArea
              key={name}
              aria-selected={name === half}
              // Ignores a press on the selected half, because another render would show new random figures.
              onPress={() => name !== half && setHalf(name)}
              style={styles.half}
            >
              <Text style={{ color: name === half ? 'white' : '#707070' }}>{name}</Text>
            </PressArea>
          ))}
        </View>
      )}
      <View style={styles.line}>
        {labels[period].map((label) => (
          <Text key={label} style={styles.label}>
            {label}
          </Text>
        ))}
      </View>
      <View style={styles.divider} />
      <ScrollView contentContainerStyle={styles.places}>
        {places.map((place) => {
          const used = random();
          return (
            <View key={place} style={styles.place}>
              <Text style={styles.note}>{place}</Text>
              <View style={styles.figures}>
                <View style={styles.bar}>
                  <View style={[styles.used, { width: `${used * 100}%` }]} />
                </View>
                <Text style={[styles.note, styles.percent]}>{Math.floor(10 * used)}%</Text>
              </View>
            </View>
          );
        })}
      </ScrollView>
    </View>
  );
}

/**
 * Read once, when the module loads. It has to come before the styles, which use it immediately,
 * whereas the component above reads it only when it renders.
 */
const palette = common();

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  line: { flexDirection: 'row', justifyContent: 'space-between', padding: 16 },
  figures: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  figure: { color: palette.COLOR_TEXT_NORMAL, fontSize: 28 },
  note: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_CONTENT },
  label: { color: palette.COLOR_TEXT_NORMAL, fontSize: 12 },
  halves: { flexDirection: 'row', justifyContent: 'center', gap: 8, marginTop: 8 },
  half: { paddingHorizontal: 16, paddingVertical: 8, borderRadius: 8, overflow: 'hidden' },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: palette.COLOR_SEPARATOR },
  places: { gap: 16, padding: 16, paddingBottom: 100 },
  place: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 8 },
  bar: {
    width: 200,
    height: 8,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  used: { height: 8, borderRadius: 4, backgroundColor: palette.BACKGROUND_COLOR_BUTTON_ACTIVE },
  percent: { width: 28, textAlign: 'right' },
});
