/*
 * Lays out the keys of a TV remote on two pages of a pager and leaves the drawing of each key to
 * the caller's renderKey. The layout supplies the key ids: the top row, the arrow block with its
 * two side columns, the rows below and the number rows. KeyRow and Arrows pass these ids to
 * renderKey, and Arrows adds a style for keys of a special shape. Both pages use the same width
 * and scale, so keys keep their size when the page changes. The shown page is state here, but the
 * page keys move the pager through its ref.
 */
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { IrRoundButton } from '@/ui/buttons';
import { screenSize } from '@/ui/screenSize';
import { Pager, type PagerHandle } from '@/ui/tabViews/Pager';
import { common } from '@/ui/theme';
import { uiStrings } from '@/ui/uiStrings';
import { type AreaSize, getFittingScale, KeyBlock } from './KeyBlock';
import { KeyRow, type KeySpec, type KeyStyle, type RenderKey } from './KeyRow';

export interface TvLayout {
  top: readonly KeySpec[];
  /**
   * The order of each pair matters: the first id is drawn above the label and the second below it.
   */
  volume: readonly [up: string, down: string];
  channel: readonly [up: string, down: string];
  arrows: Readonly<Record<'up' | 'down' | 'left' | 'right' | 'ok', string>>;
  /** Rows below the arrows. The key that opens the number page is added to the last row. */
  rows: readonly (readonly KeySpec[])[];
  /** Rows of the number page. */
  numbers: readonly (readonly KeySpec[])[];
}

interface TvPadProps {
  layout: TvLayout;
  size: AreaSize;
  renderKey: RenderKey;
}

const FULL_SIZE = { width: 420, height: 560 };
/**
 * Leaves 20 units of the screen free but never exceeds the full width: a screen 360 wide gives
 * 340, one 800 wide gives 420.
 */
const width = Math.min(FULL_SIZE.width, screenSize.width - 20);
const MAIN_PAGE = 0;
const NUMBER_PAGE = 1;

/** Keys of a TV or a set-top box on two pages: the main keys and the numbers. */
export function TvPad({ layout, size, renderKey }: TvPadProps) {
  const pager = useRef<PagerHandle>(null);
  // Set through the pager's onChange, not by the page keys themselves.
  const [page, setPage] = useState(MAIN_PAGE);

  // The first key's id identifies a row, so no two rows of one page may start with the same key.
  // An empty row has no first key and falls back to 'last', which allows one empty row per page.
  // The number page uses this: it appends an empty row, so its back key gets a row of its own.
  // With no rows at all, lastKey would not appear.
  const renderRows = (rows: TvLayout['rows'], lastKey?: ReactNode) =>
    rows.map((row, index) => (
      <KeyRow key={row[0]?.[0] ?? 'last'} keys={row} renderKey={renderKey}>
        {index === rows.length - 1 && lastKey}
      </KeyRow>
    ));
  const renderPageKey = (to: number, iconName: string, name: string) => (
    <IrRoundButton
      isActive
      iconName={iconName}
      iconSize={36}
      accessibilityLabel={name}
      onPress={() => pager.current?.goTo(to)}
    />
  );
  // The title doubles as the React key of the page, so the two titles must differ.
  const createPage = (title: string, keys: ReactNode) => ({
    key: title,
    title,
    content: (
      <KeyBlock width={width} scale={getFittingScale(size, FULL_SIZE)}>
        <View style={styles.page}>{keys}</View>
      </KeyBlock>
    ),
  });

  return (
    <Pager
      ref={pager}
      index={page}
      onChange={setPage}
      pages={[
        createPage(
          uiStrings.mainKeys,
          <>
            <KeyRow keys={layout.top} renderKey={renderKey} />
            <Arrows layout={layout} renderKey={renderKey} />
            {renderRows(layout.rows, renderPageKey(NUMBER_PAGE, 'icon-ir-tv-number', uiStrings.numberKeys))}
          </>,
        ),
        createPage(
          uiStrings.numberKeys,
          renderRows([...layout.numbers, []], renderPageKey(MAIN_PAGE, 'arrow-back', uiStrings.mainKeys)),
        ),
      ]}
    />
  );
}

/** Arrow keys between the keys for volume and channel. */
function Arrows({ layout, renderKey }: Pick<TvPadProps, 'layout' | 'renderKey'>) {
  const { volume, arrows, channel } = layout;
  const renderColumn = ([up, down]: readonly [string, string], label: string) => (
    <View style={styles.column}>
      {renderKey(up, bare)}
      <Text style={styles.label}>{label}</Text>
      {renderKey(down, bare)}
    </View>
  );
  return (
    <View style={styles.arrows}>
      {renderColumn(volume, 'VOL')}
      <View style={styles.cross}>
        {renderKey(arrows.left, upright)}
        <View style={styles.middle}>
          {renderKey(arrows.up, flat)}
          {renderKey(arrows.ok, ok)}
          {renderKey(arrows.down, flat)}
        </View>
        {renderKey(arrows.right, upright)}
      </View>
      {renderColumn(channel, 'CH')}
    </View>
  );
}

/** Styles of the keys that aren't round glass buttons. */
const bare: KeyStyle = { widthButton: 60, backgroundColor: 'transparent' };
/**
 * The radius is half the short side of 34, which rounds the ends fully. The flat style is the same
 * shape with width and height swapped.
 */
const upright: KeyStyle = {
  iconSize: 32,
  backgroundColor: 'transparent',
  buttonStyle: { width: 34, height: 100, borderRadius: 17 },
};
const flat: KeyStyle = {
  iconSize: 32,
  backgroundColor: 'transparent',
  buttonStyle: { width: 100, height: 34, borderRadius: 17 },
};
const ok: KeyStyle = {
  widthButton: 55,
  iconSize: 40,
  backgroundColor: 'rgba(0, 0, 0, 0.35)',
  buttonStyle: { borderRadius: 8 },
};

const styles = StyleSheet.create({
  page: { gap: 22 },
  arrows: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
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
