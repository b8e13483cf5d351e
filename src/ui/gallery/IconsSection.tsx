/*
 * Draws a grid with every icon name from two JSON sources, each above its name, after one cell
 * with a continuously turning icon. That first cell shows that `Icon` also works with an animated
 * style.
 */
import { useEffect, useRef } from 'react';
import { Animated, Easing, ScrollView, StyleSheet, Text, View } from 'react-native';
import { icons } from '@/devices/appearance/iconSelection.json';
import { Body } from '../bodies';
import { Icon } from '../Icon';
import materialGlyphs from '../icons/materialGlyphs.json';
import { nativeDriver } from '../motion/animation';
import { common } from '../theme';

/**
 * The names serve as React keys in the grid, so a name must not occur in both sources.
 */
const names = [...icons.map(({ properties }) => properties.name), ...Object.keys(materialGlyphs)];

/**
 * Created once for the module. Creating it during a render would give a new component type each
 * time, and React would remount the icon.
 */
const AnimatedIcon = Animated.createAnimatedComponent(Icon);

function SpinningFan() {
  const rotation = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    // With linear easing the speed stays constant, so the end of one turn runs into the start of
    // the next without a visible change of pace.
    const spin = Animated.timing(rotation, {
      toValue: 1,
      duration: 2000,
      easing: Easing.linear,
      useNativeDriver: nativeDriver,
    });
    Animated.loop(spin).start();
  }, [rotation]);
  // Maps the progress to an angle: 0.25 becomes 90deg. 0deg and 360deg look the same, which hides
  // the jump back to 0.
  const rotate = rotation.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <AnimatedIcon name="ic-zw-fan" size={36} color="#fff" style={{ transform: [{ rotate }] }} />;
}

export const IconsSection = () => (
  <Body>
    <ScrollView contentContainerStyle={styles.sheet}>
      <View style={styles.cell}>
        <SpinningFan />
        <Text style={styles.name}>animated</Text>
      </View>
      {names.map((name) => (
        <View key={name} style={styles.cell}>
          <Icon name={name} size={36} color={common().COLOR_ICON_NORMAL} />
          <Text style={styles.name}>{name}</Text>
        </View>
      ))}
    </ScrollView>
  </Body>
);

const styles = StyleSheet.create({
  sheet: { flexDirection: 'row', flexWrap: 'wrap', paddingBottom: 40 },
  cell: { width: 92, height: 80, alignItems: 'center', paddingTop: 8 },
  name: { color: '#aaa', fontSize: 10, textAlign: 'center' },
});
