import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigation } from '@/handles/navigation';
import { selectTypeConnection } from '@/store/actions/hcConfigActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { hcStrings } from '@/strings';
import { EditorScreen, Row, RowGroup } from '@/ui';
import { isTablet } from '@/ui/layout';
import { PaneStack } from '@/ui/panes/PaneStack';
import { common } from '@/ui/theme';
import { closeHubSetup } from '@/workflows/hubSetup/closeHubSetup';

const uplinks = [
  { title: 'Wi-Fi', icon: isTablet ? 'wifi' : 'signal_wifi_4_bar_lock', type: 'WIFI', form: 'wifiList' },
  { title: 'LAN', icon: 'settings-input-hdmi', type: 'LAN', form: 'setupLan' },
  { title: 'USB 3G/4G', icon: 'usb', type: '3G', form: 'setup3G' },
] as const;

/** Selects how the hub connects to the internet. */
export function UplinkChoice() {
  const dispatch = useAppDispatch();
  const fromScene = useAppSelector(({ hcConfig }) => hcConfig.fromScene);
  const [chosen, setChosen] = useState<string>();

  const choice = (
    <EditorScreen
      title={hcStrings.titleTypeConnection}
      tabLabel={hcStrings.typeConnection}
      onBack={() => closeHubSetup(fromScene)}
      fillsWindow
    >
      <RowGroup>
        {uplinks.map(({ title, icon, type, form }) => (
          <Row
            key={type}
            leftTitle={title}
            leftIconName={icon}
            rightIconName="chevron-right"
            isActive={type === chosen}
            onPress={() => {
              if (isTablet) setChosen(type);
              dispatch(selectTypeConnection(type));
              navigation.open(form);
            }}
          />
        ))}
      </RowGroup>
    </EditorScreen>
  );
  return isTablet ? <ConnectionTypeSplit choice={choice} /> : choice;
}

/** On tablets, shows the form for the selected connection beside the list. */
const ConnectionTypeSplit = ({ choice }: { choice: React.ReactNode }) => (
  <View style={styles.split}>
    <View style={[styles.half, styles.left]}>{choice}</View>
    <View style={styles.half}>
      <PaneStack name="connectionTypeStack" hint={hcStrings.chooseUplink} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  split: { flex: 1, flexDirection: 'row' },
  half: { flex: 1 },
  left: { borderRightWidth: 2, borderRightColor: common().COLOR_BORDER_TABLET },
});
