import { StyleSheet, Text, View } from 'react-native';
import { connection } from '@/connection';
import { confirm, showMessage } from '@/handles/feedback';
import { isCurrentPassword } from '@/store/selectors/memberSelectors';
import { getStore } from '@/store/storeHandle';
import { settingStrings } from '@/strings';
import { RowInput2 } from '@/ui';
import { common } from '@/ui/theme';

/** Removes all devices of a radio, after the user has confirmed this and entered the account's password. */
export function confirmBridgeReset(mac: string, radio: string): void {
  confirm({
    message: settingStrings.confirmResetBridge,
    cancelText: settingStrings.txtCancel,
    confirmText: settingStrings.txtConfirm,
    onConfirm: () => askForPassword(mac, radio),
  });
}

function askForPassword(mac: string, radio: string): void {
  let typedPassword = '';
  confirm({
    title: undefined,
    hasTextInput: true,
    renderContent: () => (
      <View style={styles.form}>
        <Text role="heading" style={styles.title}>
          {settingStrings.loginPassword}
        </Text>
        <RowInput2
          typeInput="password"
          placeholder={settingStrings.loginPassword}
          autoFocus
          autoCapitalize="none"
          returnKeyType="done"
          height={44}
          borderRadius
          onChangeText={(text) => {
            typedPassword = text;
          }}
        />
      </View>
    ),
    onConfirm() {
      const store = getStore();
      if (store && isCurrentPassword(store.getState(), typedPassword))
        connection.resetBridge(mac, radio).catch(() => {});
      else showMessage(settingStrings.passwordWrong);
    },
  });
}

const palette = common();

const styles = StyleSheet.create({
  form: { gap: 12, padding: 16 },
  title: {
    textAlign: 'center',
    color: palette.ALERT_COLOR_TEXT,
    fontSize: palette.FONT_SIZE_TITLE,
    fontWeight: 'bold',
  },
});
