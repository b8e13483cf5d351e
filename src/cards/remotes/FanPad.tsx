import { StyleSheet, View } from 'react-native';
import { screenSize } from '@/ui/screenSize';
import { KeyBlock } from './KeyBlock';
import { KeyRow, type KeySpec, POWER_RED, type RenderKey } from './KeyRow';

interface FanPadProps {
  /** The power key has the first row to itself; the others follow, two in a row. */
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
        {rows.map((places) => (
          <KeyRow key={places[0][0]} places={places} renderKey={renderKey} />
        ))}
      </View>
    </KeyBlock>
  );
}

const styles = StyleSheet.create({ rows: { gap: 24 } });
