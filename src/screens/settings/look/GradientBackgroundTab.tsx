import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ColorWheel } from '@/cards/kinds/colour/ColorWheel';
import { hsv2Hex } from '@/devices';
import { overlays } from '@/handles/overlays';
import { settingStrings } from '@/strings';
import { KeyBoardScroll, RowGroup } from '@/ui';
import { RowLine } from '@/ui/rows/Row';
import { backgroundTile } from './BuiltInBackgroundPicker';

/** Tab for a background with a gradient between two colours. Not shown on any screen yet, and nothing stores it. */
export function GradientBackgroundTab() {
  const [first, setFirst] = useState('#303133');
  const [second, setSecond] = useState('#000000');

  const renderRow = (title: string, color: string, choose: (color: string) => void) => (
    <RowLine
      leftTitle={title}
      renderRight={() => <View style={[styles.swatch, { backgroundColor: color }]} />}
      onPress={() =>
        overlays.overlay?.show({
          title,
          idbase: Date.now(),
          renderContent: () => (
            <ColorWheel
              padding={68}
              thumbSize={36}
              initialColor={color}
              onColorChange={(picked) => choose(hsv2Hex(picked))}
            />
          ),
        })
      }
    />
  );
  return (
    <KeyBoardScroll contentContainerStyle={styles.page}>
      <LinearGradient
        start={{ x: 0, y: 0.2 }}
        end={{ x: 0.5, y: 1 }}
        locations={[0, 0.6, 1]}
        colors={[first, second, second]}
        style={styles.preview}
      />
      <RowGroup>
        {renderRow(settingStrings.colorCode1, first, setFirst)}
        {renderRow(settingStrings.colorCode2, second, setSecond)}
      </RowGroup>
    </KeyBoardScroll>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, padding: 16 },
  preview: { ...backgroundTile, alignSelf: 'center' },
  swatch: { width: 28, height: 28, borderRadius: 6, borderWidth: 1, borderColor: 'rgba(255, 255, 255, 0.4)' },
});
