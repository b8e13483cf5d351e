import { useState } from 'react';
import { type ColorValue, StyleSheet, Text, View } from 'react-native';
import { Pager } from '@/ui/tabViews/Pager';
import { type Tip, TipPage } from './TipPage';

interface TipsPagerProps {
  data: readonly Tip[];
  initialIndex?: number;
  backgroundColor?: ColorValue;
}

export function TipsPager({ data, initialIndex = 0, backgroundColor = 'black' }: TipsPagerProps) {
  const [index, setIndex] = useState(initialIndex);
  const pages = data.map((tip, at) => ({
    key: `index_${at}`,
    title: tip.title,
    content: <TipPage tip={tip} backgroundColor={backgroundColor} />,
  }));
  return (
    <View style={styles.full}>
      <Pager pages={pages} index={index} onChange={setIndex} />
      <View style={styles.strip}>
        <Text style={styles.number}>{`${index + 1}/${data.length}`}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  full: { flex: 1 },
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  number: { color: 'white', fontSize: 14 },
});
