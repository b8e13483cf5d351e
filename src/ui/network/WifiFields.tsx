import { LayoutAnimation, StyleSheet, Text, View } from 'react-native';
import { hcStrings } from '@/strings';
import { Checkbox } from '../inputs/Checkbox';
import { RowInput2 } from '../rows';
import { common } from '../theme';
import type { StaticAddress } from './staticAddress';

export interface WifiSettings extends StaticAddress {
  /** Name that the user has entered for a hidden network. Empty for a network from the list. */
  ssid: string;
  password: string;
  isStatic: boolean;
}

export const emptyWifiSettings: WifiSettings = {
  ssid: '',
  password: '',
  isStatic: false,
  gateway: '',
  dns: '8.8.8.8',
  ip: '',
};

interface WifiFieldsProps {
  title: string;
  hasName?: boolean;
  settings: WifiSettings;
  onChange: (fields: Partial<WifiSettings>) => void;
}

const addressFields = [
  ['gateway', 'Default gateway'],
  ['dns', 'DNS'],
  ['ip', 'IP'],
] as const;

/** Dialog content with the fields that a hub or a speaker needs to join a Wi-Fi network. */
export function WifiFields({ title, hasName = false, settings, onChange }: WifiFieldsProps) {
  return (
    <View style={styles.content}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {hasName && (
        <Field
          label={hcStrings.hiddenName}
          placeholder={hcStrings.inputHiddenName}
          value={settings.ssid}
          onChangeText={(ssid) => onChange({ ssid })}
        />
      )}
      <Field
        label={hcStrings.password}
        isPassword
        placeholder={hcStrings.placeholderPass}
        value={settings.password}
        onChangeText={(password) => onChange({ password })}
      />
      {settings.isStatic &&
        addressFields.map(([field, label]) => (
          <Field
            key={field}
            label={label}
            placeholder="0.0.0.0"
            value={settings[field]}
            onChangeText={(text) => onChange({ [field]: text })}
          />
        ))}
      <Checkbox
        title={hcStrings.titleStaticIp}
        titleColor={palette.ALERT_COLOR_TEXT}
        isCheck={settings.isStatic}
        onChange={({ checked }) => {
          LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
          onChange({ isStatic: checked });
        }}
      />
    </View>
  );
}

interface FieldProps {
  label: string;
  placeholder: string;
  isPassword?: boolean;
  value: string;
  onChangeText: (text: string) => void;
}

const Field = ({ label, isPassword = false, ...input }: FieldProps) => (
  <View>
    <Text style={styles.label}>{label}</Text>
    <RowInput2
      {...input}
      accessibilityLabel={label}
      height={44}
      borderRadius
      maxLength={50}
      typeInput={isPassword ? 'password' : 'normal'}
      enableRightButton={!isPassword}
      autoCapitalize="none"
    />
  </View>
);

const palette = common();

const styles = StyleSheet.create({
  content: { padding: 16, gap: 12 },
  title: {
    color: palette.ALERT_COLOR_TEXT,
    fontSize: palette.FONT_SIZE_HEADER,
    fontWeight: palette.FONT_WEIGHT_HEADER,
    textAlign: 'center',
  },
  label: { marginBottom: 4, color: palette.ALERT_COLOR_TEXT, fontSize: palette.FONT_SIZE_CONTENT },
});
