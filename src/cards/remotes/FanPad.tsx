import { StyleSheet, View } from 'react-native';
import { screenSize } from '@/ui/screenSize';
import { KeyBlock } from './KeyBlock';
import { KeyRow, type KeySpec, POWER_RED, type RenderKey } from './KeyRow';

interface FanPadProps {
  /** Ids of the keys. The power key has a row to itself, and the others follow in rows of two. */
  keys: readonly [onOff: string, timer: string, swing: string, auto: string, speed: string];
  scale: number;
  renderKey: RenderKey;
}

const width = Math.min(320, screenSize.width - 40);

/** The five keys of a fan's remote. */
export function FanPad({ keys: [onOff, timer, swing, auto, speed], scale, renderKey }: FanPadProps) {
  const rows: KeySpec[][] = [[[onOff, undefined, POWER_RED]], [[timer], [swing]], [[auto], [speed]]];
  return (
    <KeyBlock width={width} scale={scale}>
      <View style={styles.rows}>
        {rows.map((row) => (
          <KeyRow key={row[0][0]} keys={row} renderKey={renderKey} />
        ))}
      </View>
    </KeyBlock>
  );
}

const styles = StyleSheet.create({ rows: { gap: 24 } });
