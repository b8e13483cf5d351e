/*
 * Lays out a fan remote's five keys: the red power key on top, the other four in two rows. What a
 * key looks like and does is left to renderKey, so the pad only decides places.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { screenSize } from '@/ui/screenSize';
import { KeyBlock } from './KeyBlock';
import { POWER_RED, type RenderKey } from './TvPad';

interface FanPadProps {
  /** On and off, then two in each row. */
  keys: readonly [onOff: string, timer: string, swing: string, auto: string, speed: string];
  scale: number;
  renderKey: RenderKey;
}

/**
 * Measured once, when the module loads: a screen 340 wide gives 300, one of 400 gives 320.
 */
const width = Math.min(320, screenSize.width - 40);

/** The five keys of a fan. */
export function FanPad({ keys: [onOff, ...others], scale, renderKey }: FanPadProps) {
  // The four other keys split by their order in the tuple: timer and swing, then auto and speed.
  return (
    <KeyBlock width={width} scale={scale}>
      {renderKey(onOff, { fill: POWER_RED })}
      {[others.slice(0, 2), others.slice(2)].map((row) => (
        <View key={row[0]} style={styles.row}>
          {row.map((id) => (
            <Fragment key={id}>{renderKey(id)}</Fragment>
          ))}
        </View>
      ))}
    </KeyBlock>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-around', marginTop: 24 },
});
