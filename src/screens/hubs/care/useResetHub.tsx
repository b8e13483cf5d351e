import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { connection } from '@/connection';
import { confirm, getFailureReason, hasSucceeded, runWithLoading, showMessage } from '@/handles/feedback';
import { refreshListHome } from '@/store/actions/homeActions';
import { useAppDispatch } from '@/store/hooks';
import { cleanCode } from '@/store/services/cleanCode';
import { getNameHC } from '@/store/services/hubName';
import type { HcRecord, HomeRecord, Id } from '@/store/types';
import { hcStrings } from '@/strings';
import { Checkbox } from '@/ui';
import { askForText } from '@/ui/dialog/askForText';
import { common } from '@/ui/theme';

/**
 * Resets a hub to its factory settings and removes it from the home, once the user has entered the code that the cloud
 * sends.
 */
export function useResetHub({ mac }: HcRecord, home?: HomeRecord): () => void {
  const dispatch = useAppDispatch();
  const isForced = useRef(false);
  const target = { home_id: home?.id as Id, machc: mac };

  const askForCode = (value = '', error?: string) =>
    askForText({
      title: hcStrings.verifyCode,
      placeholder: hcStrings.inputVerifyCode,
      isPassword: true,
      value,
      error,
      onConfirm: confirmCode,
    });
  const confirmCode = async (typed: string) => {
    const verify_code = cleanCode(typed);
    if (!verify_code) {
      showMessage(hcStrings.errorVerifyCodeIsNull, { onOk: () => askForCode(verify_code) });
      return;
    }
    const result = await runWithLoading(() => connection.resetFactoryConfirm({ ...target, verify_code }), {
      done: hcStrings.deleteHCSuccess,
      failed: '',
      isDone: hasSucceeded,
    });
    if (!result.isDone) return askForCode(verify_code, getFailureReason(result));
    dispatch(refreshListHome());
    void connection.reloadHome(home?.id);
  };
  const reset = async () => {
    const { isDone } = await runWithLoading(
      () => connection.resetFactory({ ...target, force: isForced.current ? 1 : 0 }),
      { isDone: hasSucceeded },
    );
    if (isDone) askForCode();
  };

  return () =>
    confirm({
      title: hcStrings.askConfirmDeleteHc,
      renderContent: () => <ResetQuestion mac={mac} isForced={isForced} />,
      confirmText: hcStrings.titleDeleteHC,
      onConfirm: reset,
    });
}

function ResetQuestion({ mac, isForced }: { mac: string; isForced: { current: boolean } }) {
  const [isChecked, setIsChecked] = useState(isForced.current);
  return (
    <View style={styles.content}>
      <Text role="heading" style={styles.title}>
        {hcStrings.askConfirmDeleteHc}
      </Text>
      <Text style={styles.text}>{`${getNameHC(mac)}: ${mac}\n${hcStrings.deleteHcExplanation}`}</Text>
      <Checkbox
        title={hcStrings.forceResetfactory}
        titleColor={palette.ALERT_COLOR_TEXT}
        isCheck={isChecked}
        onChange={({ checked }) => {
          isForced.current = checked;
          setIsChecked(checked);
        }}
      />
    </View>
  );
}

const palette = common();

const styles = StyleSheet.create({
  text: { textAlign: 'center', fontSize: palette.FONT_SIZE_CONTENT, color: palette.ALERT_COLOR_TEXT },
  content: { alignItems: 'center', gap: 12, padding: 16 },
  title: {
    textAlign: 'center',
    fontSize: palette.FONT_SIZE_HEADER,
    fontWeight: palette.FONT_WEIGHT_HEADER,
    color: palette.ALERT_COLOR_TEXT,
  },
});
