import { useState } from 'react';
import { LayoutAnimation, StyleSheet, Text, View } from 'react-native';
import { showMessage } from '@/handles/feedback';
import { setupLan } from '@/store/actions/hcConfigActions';
import { useAppDispatch } from '@/store/hooks';
import { hcStrings } from '@/strings';
import { Checkbox, EditorScreen, RowGroup, RowInput } from '@/ui';
import { isTablet } from '@/ui/layout';
import { findAddressError, NETMASK, type StaticAddress } from '@/ui/network/staticAddress';
import { common } from '@/ui/theme';
import { HubIdentity } from './HubIdentity';
import { TimezoneRow, useHubTimezone } from './TimezoneRow';

const addressFields = [
  ['gateway', 'Gateway', '192.168.1.1'],
  ['dns', 'DNS', '8.8.8.8'],
  ['ip', 'IP', '192.168.1.1'],
] as const;

/** Connects the hub by cable. */
export function SetupLan() {
  const dispatch = useAppDispatch();
  const [isStatic, setIsStatic] = useState(false);
  const [address, setAddress] = useState<StaticAddress>({
    ip: '',
    gateway: '192.168.1.1',
    dns: '8.8.8.8',
  });
  const [timezone, setTimezone] = useHubTimezone();

  const save = () => {
    const error = isStatic && findAddressError(address);
    if (error) showMessage(error, { title: hcStrings.titleWarning });
    else dispatch(setupLan({ ip_mode: isStatic ? 1 : 0, timezone, ...address, netmask: NETMASK }));
  };
  return (
    <EditorScreen
      title={hcStrings.titleSetupLan}
      tabLabel={hcStrings.titleSetupLan3}
      hasBack={!isTablet}
      onDone={save}
    >
      <HubIdentity />
      {isStatic && (
        <View>
          <Text style={styles.caption}>{hcStrings.titleStaticIp}</Text>
          <RowGroup>
            {addressFields.map(([field, title, placeholder]) => (
              <RowInput
                key={field}
                leftTitle={title}
                placeholder={placeholder}
                inputMode="decimal"
                value={address[field]}
                onChangeText={(text) => {
                  // In many countries the decimal keyboard has a comma instead of a dot.
                  setAddress((before) => ({ ...before, [field]: text.replaceAll(',', '.') }));
                }}
              />
            ))}
          </RowGroup>
        </View>
      )}
      <Checkbox
        title="DHCP"
        isCheck={!isStatic}
        onChange={({ checked }) => {
          LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
          setIsStatic(!checked);
        }}
      />
      <TimezoneRow zone={timezone} onChange={setTimezone} />
    </EditorScreen>
  );
}

const palette = common();

const styles = StyleSheet.create({
  caption: { marginBottom: 8, fontSize: palette.FONT_SIZE_CONTENT, color: palette.COLOR_TEXT_NORMAL },
});
