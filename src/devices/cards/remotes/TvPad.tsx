/*
 * Lays out a TV or set-top box remote as two pages, the main keys and the numbers. A TvLayout says
 * which key id stands in which place, and renderKey turns each id into a button, so the same pad
 * serves different sets of keys. TvPad works out one scale for both pages and passes the layout
 * and renderKey on to them. Each page has a button of its own, outside the layout, that leads to
 * the other page through the pager's handle.
 */
import { Fragment, type ReactNode, useRef, useState } from 'react';
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { IrRoundButton } from '@/ui/buttons';
import { screenSize } from '@/ui/screenSize';
import { Pager, type PagerHandle } from '@/ui/tabViews/Pager';
import { common } from '@/ui/theme';
import { uiStrings } from '@/ui/uiStrings';
import { type AreaSize, KeyBlock, scaleToFit } from './KeyBlock';

/** How a key differs from the others. */
interface KeyLook {
  iconSize?: number;
  widthButton?: number;
  fill?: string;
  shape?: ViewStyle;
}

/**
 * The pad passes a look only for what a place needs; without one the renderer's usual look stands.
 */
export type RenderKey = (id: string, look?: KeyLook) => ReactNode;

/** A key, and the size of its picture where that isn't the usual one. */
type Place = readonly [id: string, iconSize?: number];

export interface TvLayout {
  /** The first one turns the appliance on and off. */
  top: readonly Place[];
  /**
   * The first id is drawn above the label, the second below it.
   */
  volume: readonly [up: string, down: string];
  channel: readonly [up: string, down: string];
  arrows: Readonly<Record<'up' | 'down' | 'left' | 'right' | 'ok', string>>;
  /** Under the arrows. The key to the numbers ends the last row. */
  rows: readonly (readonly Place[])[];
  /** Of digit 0, then 1 to 9. */
  digits: readonly string[];
  /**
   * The first stands left of 0, the second right of it.
   */
  besideZero: readonly [Place, Place];
}

interface TvPadProps {
  layout: TvLayout;
  size: AreaSize;
  renderKey: RenderKey;
}

/**
 * The space that a page is designed for, compared with the measured area to get the scale.
 */
const NEEDS = { width: 420, height: 560 };
/**
 * Read once at load: a screen 390 wide gives 370, one of 800 gives 420.
 */
const width = Math.min(NEEDS.width, screenSize.width - 20);

/** The keys of a TV or a set-top box: the main ones, and beside them a page with the numbers. */
export function TvPad({ size, ...keys }: TvPadProps) {
  // The page buttons move the pager through this handle; the page state follows from onChange, as
  // it does for a change that the pager reports by itself.
  const pager = useRef<PagerHandle>(null);
  const [page, setPage] = useState(0);
  const scale = scaleToFit(size, NEEDS);
  // The order counts: goTo(1) and the titles below take the numbers to be at index 1.
  const pages = [
    <MainKeys key="main" {...keys} onShowMoreButton={() => pager.current?.goTo(1)} />,
    <NumberKeys key="numbers" {...keys} onBackToMain={() => pager.current?.goTo(0)} />,
  ];
  return (
    <Pager
      ref={pager}
      index={page}
      onChange={setPage}
      pages={pages.map((content, index) => ({
        key: String(index),
        title: index ? uiStrings.numberKeys : uiStrings.mainKeys,
        content: (
          <KeyBlock width={width} scale={scale}>
            {content}
          </KeyBlock>
        ),
      }))}
    />
  );
}

type KeysProps = Pick<TvPadProps, 'layout' | 'renderKey'>;

/**
 * Draws the top row, then the arrows between the volume and channel columns, then the layout's
 * rows. The button to the numbers is added to the last of these, so a layout needs at least one
 * row, which may be empty. An empty row takes the key 'last', so there should be no more than one.
 */
function MainKeys({ layout, renderKey, onShowMoreButton }: KeysProps & { onShowMoreButton: () => void }) {
  const { top, volume, arrows, channel, rows } = layout;
  const column = ([up, down]: readonly [string, string], label: string) => (
    <View style={styles.column}>
      {renderKey(up, bare)}
      <Text style={styles.label}>{label}</Text>
      {renderKey(down, bare)}
    </View>
  );
  // The first key of the top row gets the red fill and no icon size, even if its place names one.
  return (
    <View style={styles.page}>
      <View style={styles.row}>
        {top.map(([id, iconSize], index) => (
          <Fragment key={id}>{renderKey(id, index ? { iconSize } : { fill: POWER_RED })}</Fragment>
        ))}
      </View>
      <View style={styles.row}>
        {column(volume, 'VOL')}
        <View style={styles.cross}>
          {renderKey(arrows.left, upright)}
          <View style={styles.middle}>
            {renderKey(arrows.up, flat)}
            {renderKey(arrows.ok, ok)}
            {renderKey(arrows.down, flat)}
          </View>
          {renderKey(arrows.right, upright)}
        </View>
        {column(channel, 'CH')}
      </View>
      {rows.map((row, index) => (
        <View key={row[0]?.[0] ?? 'last'} style={styles.row}>
          {row.map(([id, iconSize]) => (
            <Fragment key={id}>{renderKey(id, { iconSize })}</Fragment>
          ))}
          {index === rows.length - 1 && (
            <IrRoundButton
              iconName="icon-ir-tv-number"
              iconSize={36}
              accessibilityLabel={uiStrings.numberKeys}
              onPress={onShowMoreButton}
            />
          )}
        </View>
      ))}
    </View>
  );
}

/**
 * Draws 1 to 9 in three lines and 0 in a fourth between its two neighbours, followed by the way
 * back. Each line's React key is its first id, so those ids have to differ.
 */
function NumberKeys({ layout, renderKey, onBackToMain }: KeysProps & { onBackToMain: () => void }) {
  const { digits, besideZero } = layout;
  const [beforeZero, afterZero] = besideZero;
  // Digit 0 sits at index 0, so index and digit agree: starting at 4, the slice takes indexes 4 to
  // 6, the keys 4, 5 and 6.
  const lines: Place[][] = [1, 4, 7].map((first) =>
    digits.slice(first, first + 3).map((id) => [id, DIGIT_SIZE]),
  );
  return (
    <View style={styles.page}>
      {[...lines, [beforeZero, [digits[0], DIGIT_SIZE] as const, afterZero]].map((line) => (
        <View key={line[0][0]} style={styles.row}>
          {line.map(([id, iconSize]) => (
            <Fragment key={id}>{renderKey(id, { iconSize })}</Fragment>
          ))}
        </View>
      ))}
      <View style={styles.row}>
        <IrRoundButton
          iconName="arrow-back"
          iconSize={36}
          accessibilityLabel={uiStrings.mainKeys}
          onPress={onBackToMain}
        />
      </View>
    </View>
  );
}

/**
 * The looks from here on are read only while rendering, when the module has fully loaded, so they
 * can stand below the components that use them. FanPad shares this red.
 */
export const POWER_RED = '#FF3B30';
const DIGIT_SIZE = 70;

/** Looks that are no circles of glass. */
export const bare: KeyLook = { widthButton: 60, fill: 'transparent' };
/**
 * For left and right: a tall strip whose radius is half its width, which makes the ends round.
 */
const upright: KeyLook = {
  iconSize: 32,
  fill: 'transparent',
  shape: { width: 34, height: 100, borderRadius: 17 },
};
/**
 * The same strip lying down, for up and down.
 */
const flat: KeyLook = {
  iconSize: 32,
  fill: 'transparent',
  shape: { width: 100, height: 34, borderRadius: 17 },
};
const ok: KeyLook = {
  widthButton: 55,
  iconSize: 40,
  fill: 'rgba(0, 0, 0, 0.35)',
  shape: { borderRadius: 8 },
};

const styles = StyleSheet.create({
  page: { gap: 22 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
  column: {
    alignItems: 'center',
    gap: 12,
    paddingVertical: 6,
    borderRadius: 36,
    backgroundColor: 'rgba(255, 255, 255, 0.15)',
  },
  label: { fontSize: 17, fontWeight: 'bold', color: common().IR_COLOR_ACTIVE },
  cross: { flexDirection: 'row', alignItems: 'center' },
  middle: { alignItems: 'center', gap: 12 },
});
