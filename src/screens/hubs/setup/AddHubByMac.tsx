import { useEffect, useRef, useState } from 'react';
import { FlatList, Keyboard, RefreshControl, StyleSheet, Text, View } from 'react-native';
import { showMessage } from '@/handles/feedback';
import { hubDiscovery } from '@/platform/network/hubDiscovery';
import { selectHome, setupAddMacComplete } from '@/store/actions/hcConfigActions';
import { useAppDispatch } from '@/store/hooks';
import { isValidMAC } from '@/store/services/validators';
import type { HomeRecord } from '@/store/types';
import { hcStrings } from '@/strings';
import { ButtonIcon, ButtonOverlay, EditorScreen, Row, RowInput2 } from '@/ui';
import { bottomPadding } from '@/ui/layout';
import { scanQrCode } from '@/ui/overlays/scanQrCode';
import { common } from '@/ui/theme';
import { formatMacInput, MAC_LENGTH, parseMacFromQrCode } from './macFormat';
import { useDiscoveredHubs } from './useDiscoveredHubs';

interface AddHubByMacProps {
  home?: HomeRecord;
  /** Not used: this screen always returns to the previous one. */
  fromScene?: string;
}

/** Adds a hub that is on the internet already: by the MAC on its label, its QR code, or from the local network. */
export function AddHubByMac(props: AddHubByMacProps) {
  const dispatch = useAppDispatch();
  const { home } = useRef(props).current;
  const [mac, setMac] = useState('');
  const { hubs, isSearching, search } = useDiscoveredHubs();
  useEffect(() => {
    dispatch(selectHome({ home }));
  }, [dispatch, home]);

  const add = (addedMac: string) => {
    const error = !addedMac.trim()
      ? hcStrings.errorMacEmpty
      : !isValidMAC(addedMac) && hcStrings.errorMacInvalid;
    if (error) {
      showMessage(error, { title: hcStrings.titleWarning });
      return;
    }
    dispatch(selectHome({ home }));
    dispatch(setupAddMacComplete({ mac: addedMac }));
  };
  const scan = () => {
    Keyboard.dismiss();
    void scanQrCode((text) => {
      const scannedMac = parseMacFromQrCode(text);
      if (!scannedMac) return;
      setMac(scannedMac);
      add(scannedMac);
    });
  };

  return (
    <EditorScreen
      title={hcStrings.titleSetupAddMac}
      tabLabel={hcStrings.titleSetupAddMacContent}
      isList
      fillsWindow
    >
      <View style={styles.form}>
        <Text style={styles.text}>{hcStrings.titleSetupAddMacContent2}</Text>
        <View style={styles.line}>
          <View style={styles.field}>
            <RowInput2
              accessibilityLabel="MAC"
              borderRadius
              placeholder="00:00:00:00:00:00"
              keyboardType="ascii-capable"
              autoCapitalize="none"
              returnKeyType="done"
              autoFocus
              value={mac}
              maxLength={MAC_LENGTH}
              mask={formatMacInput}
              onChangeText={setMac}
            />
          </View>
          <ButtonIcon
            iconName="qr-code-scanner"
            iconColor={palette.COLOR_ICON_NORMAL}
            accessibilityLabel={hcStrings.scanQrCode}
            onPress={scan}
          />
        </View>
      </View>
      <FlatList
        data={hubs}
        keyExtractor={({ host }) => host}
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={
          <Text style={styles.text}>
            {hubDiscovery.isSupported ? hcStrings.listHcSuggest : hcStrings.noSearchInBrowser}
          </Text>
        }
        ListEmptyComponent={
          hubDiscovery.isSupported && !isSearching ? (
            <Text role="status" style={[styles.text, styles.none]}>
              {hcStrings.nofoundHc}
            </Text>
          ) : null
        }
        renderItem={({ item, index }) => (
          <Row
            firstBorder={index === 0}
            lastBorder={index === hubs.length - 1}
            role="radio"
            isActive={item.mac === mac}
            leftTitle={item.mac}
            onPress={() => setMac(item.mac)}
          />
        )}
        refreshControl={
          hubDiscovery.isSupported ? (
            <RefreshControl refreshing={isSearching} onRefresh={search} tintColor={palette.COLOR_INDICATOR} />
          ) : undefined
        }
        contentContainerStyle={styles.list}
      />
      <View style={styles.next}>
        <ButtonOverlay
          title={hcStrings.titleSetupTuts1Button}
          onPress={() => add(mac)}
          style={styles.button}
        />
      </View>
    </EditorScreen>
  );
}

const palette = common();

const styles = StyleSheet.create({
  form: { gap: 12, padding: 16 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  field: { flex: 1 },
  text: { fontSize: palette.FONT_SIZE_CONTENT, color: palette.COLOR_TEXT_NORMAL },
  none: { textAlign: 'center' },
  list: { gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  next: { padding: 16, paddingBottom: bottomPadding },
  button: { width: '100%' },
});
