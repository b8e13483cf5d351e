/*
 * Shows a card for each meter and an add button, which all navigate through the same function. The
 * card texts are constants, so the statistics request that goes out when the screen mounts has no
 * influence on them. The list is a component of its own and needs no props.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { connection } from '@/connection';
import { Body, ButtonIcon, CustomNavBar, Icon, SingleTabView } from '@/ui';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { openMeteringScreen } from './openMeteringScreen';

/**
 * The const assertion keeps each route a literal type. Without it, a route would be a plain
 * string, which openMeteringScreen doesn't accept. The water and gas texts repeat the figures in
 * ConsumptionChart, 11 gal with 700 and 11 kg with 897, so change both places together.
 */
const meters = [
  { id: 1, title: 'Energy Meter', icon: 'power-meter', text: '730 kwh | ₹5110', route: 'powerMeter' },
  { id: 2, title: 'Water Meter', icon: 'water-meter', text: '11 gal | ₹700', route: 'waterMeter' },
  { id: 3, title: 'Gas Meter', icon: 'gas-meter', text: '11 kg | ₹897', route: 'gasMeter' },
  { id: 4, title: 'Person Locator', icon: 'person-locator', text: '3 persons', route: 'locator' },
] as const;

/** First screen of the metering demo. Its figures are invented. */
export function MeteringHome() {
  // The empty dependency list ties the request to mounting, so later renders don't send it again.
  useEffect(() => {
    // The response isn't shown yet.
    void connection.getStatisticData({ devids: [] });
  }, []);
  return (
    <Body>
      <CustomNavBar
        back={false}
        title="Add-On"
        renderRight={() => (
          <ButtonIcon iconName="add" accessibilityLabel="Add" onPress={() => openMeteringScreen('newIOT')} />
        )}
      />
      <SingleTabView tabLabel="Plug-in">
        <MeterList />
      </SingleTabView>
      <View style={styles.foot} />
    </Body>
  );
}

/**
 * The whole card is one press target. The three dots have no handler of their own, and aria-hidden
 * keeps screen readers from reading them out.
 */
export const MeterList = () => (
  <ScrollView contentContainerStyle={styles.list}>
    {meters.map(({ id, title, icon, text, route }) => (
      <PressArea key={id} onPress={() => openMeteringScreen(route)} style={styles.card}>
        <View style={styles.line}>
          <Text style={styles.text}>{title}</Text>
          <Text aria-hidden style={[styles.text, styles.bold]}>
            ...
          </Text>
        </View>
        <View style={styles.line}>
          <Icon name={icon} size={26} color={palette.COLOR_ICON_NORMAL} />
          <Text style={styles.text}>{text}</Text>
        </View>
      </PressArea>
    ))}
  </ScrollView>
);

/**
 * Has to come before the styles, which read its colours while the module loads.
 */
const palette = common();

const styles = StyleSheet.create({
  list: { gap: 12, padding: 16 },
  card: {
    gap: 16,
    padding: 16,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: palette.CARD_BACKGROUND_COLOR,
  },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  text: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_CONTENT },
  bold: { fontWeight: 'bold' },
  foot: { height: 40 },
});
