import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { connection } from '@/connection';
import { closeDialog, confirm, showBanner, showMessage } from '@/handles/feedback';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { useAppStore } from '@/store/hooks';
import { isCurrentPassword } from '@/store/selectors/memberSelectors';
import { isFlagSet } from '@/store/slices/masterHub';
import type { HcRecord, HomeRecord, Id } from '@/store/types';
import { hcStrings } from '@/strings';
import { askForText } from '@/ui/dialog/askForText';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { ReplaceHcProgress } from '../progress/ReplaceHcProgress';
import { useProgressDialog } from '../progress/useProgressDialog';

/** Replaces a broken hub with another hub of the home. The screen has to render `progress`. */
export function useReplaceHub(home?: HomeRecord): { chooseHubs(): void; progress: ReactNode } {
  const store = useAppStore();
  const { begin, close, dialog } = useProgressDialog();
  const latestHome = useLatestRef(home);

  const chooseOldHub = () => {
    const hubs = latestHome.current?.hcs ?? [];
    showHubPicker(hcStrings.chooseOldHc, hubs, (oldHub) => {
      if (isFlagSet(oldHub.is_master) && hubs.length === 1) {
        showBanner(hcStrings.replaceNeedsSlave, { type: 'error' });
      } else if (!isFlagSet(oldHub.is_master) && hubs.length === 2) {
        showBanner(hcStrings.replaceNeedsOtherSlave, { type: 'error' });
      } else chooseNewHub(oldHub, hubs);
    });
  };
  const chooseNewHub = (oldHub: HcRecord, hubs: HcRecord[]) =>
    showHubPicker(
      hcStrings.chooseNewHc,
      hubs.filter((hub) => hub !== oldHub),
      (newHub) =>
        confirm({
          title: hcStrings.confirmReplace,
          message: [
            hcStrings.confirmationRequired,
            `${hcStrings.oldHc}: ${oldHub.mac}`,
            `${hcStrings.newHc}: ${newHub.mac}`,
          ].join('\n'),
          confirmText: hcStrings.replaceYes,
          cancelText: hcStrings.replaceNo,
          onConfirm: () => askForPassword(oldHub.mac, newHub.mac),
        }),
    );
  const askForPassword = (machc_old: string, machc_new: string) =>
    askForText({
      title: hcStrings.enterLoginPassword,
      placeholder: hcStrings.loginPassword,
      isPassword: true,
      async onConfirm(typed) {
        const state = store.getState();
        if (!isCurrentPassword(state, typed)) {
          showMessage(hcStrings.wrongPassword, { title: hcStrings.notification });
          return;
        }
        const { current_home_id } = state.config;
        await begin({
          event: 'onReplace',
          request: () => connection.replaceHC({ home_id: current_home_id as Id, machc_old, machc_new }),
          failed: hcStrings.replaceFailed,
          renderProgress: (data, earlyEvents) => (
            <ReplaceHcProgress
              data={{ machc_old, machc_new, ...data }}
              earlyEvents={earlyEvents}
              onCloseAlert={close}
            />
          ),
        });
      },
    });

  return { chooseHubs: chooseOldHub, progress: dialog };
}

const showHubPicker = (title: string, hubs: HcRecord[], onChoose: (hub: HcRecord) => void) =>
  showMessage('', {
    title,
    okText: hcStrings.cancel,
    renderContent: () => (
      <View>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <ScrollView style={styles.hubs}>
          {hubs.map((hub) => (
            <PressArea key={hub.mac} onPress={() => closeDialog(() => onChoose(hub))} style={styles.hub}>
              <Text style={styles.text}>
                {isFlagSet(hub.is_master) ? hcStrings.masterHc : hcStrings.slaveHc}
              </Text>
              <Text style={styles.text}>{hub.mac}</Text>
            </PressArea>
          ))}
        </ScrollView>
      </View>
    ),
  });

const palette = common();

const styles = StyleSheet.create({
  title: {
    padding: 16,
    textAlign: 'center',
    fontSize: palette.FONT_SIZE_TITLE,
    fontWeight: palette.FONT_WEIGHT_HEADER,
    color: palette.ALERT_COLOR_TEXT,
  },
  hubs: { maxHeight: 260, borderTopWidth: 1, borderTopColor: palette.ALERT_COLOR_SEPARATOR },
  hub: { gap: 2, paddingHorizontal: 16, paddingVertical: 10 },
  text: { fontSize: palette.FONT_SIZE_CONTENT, color: palette.ALERT_COLOR_TEXT },
});
