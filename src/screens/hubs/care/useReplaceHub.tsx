import { type ReactNode, useRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { connection } from '@/connection';
import { closeDialog, confirm, runUnderVeil, showBanner, showMessage } from '@/handles/feedback';
import { useAppStore } from '@/store/hooks';
import { readAccountPassword } from '@/store/persistence';
import { isSet } from '@/store/slices/masterHub';
import type { HcRecord, HomeRecord, Id } from '@/store/types';
import { hcStrings } from '@/strings';
import { askForText } from '@/ui/dialog/askForText';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { ReplaceHcProgress } from '../progress/ReplaceHcProgress';
import { useProgressDialog } from '../progress/useProgressDialog';

/** Puts another hub of the home in the place of one that has broken. `progress` has to be drawn by the screen. */
export function useReplaceHub(home?: HomeRecord): { askToReplace(): void; progress: ReactNode } {
  const store = useAppStore();
  const { open, close, dialog } = useProgressDialog();
  const newestHome = useRef(home);
  newestHome.current = home;

  const askForOld = () => {
    const hubs = newestHome.current?.hcs ?? [];
    chooseHub('Select HC that needs to be replaced', hubs, (old) => {
      if (isSet(old.is_master) && hubs.length === 1) {
        showBanner('You need to add slave hc to perform this operation', { type: 'error' });
      } else if (!isSet(old.is_master) && hubs.length === 2) {
        showBanner('You need to add one more slave hc to perform this operation', { type: 'error' });
      } else askForNew(old, hubs);
    });
  };
  const askForNew = (old: HcRecord, hubs: HcRecord[]) =>
    chooseHub(
      'Select HC',
      hubs.filter((hub) => hub !== old),
      (fresh) =>
        confirm({
          title: 'Please Confirm to perform this Operation',
          message: 'Confirmation Required',
          confirmText: 'confirm',
          cancelText: 'cancel',
          isSwapped: true,
          onConfirm: () => askForPassword(old.mac, fresh.mac),
        }),
    );
  const askForPassword = (machc_old: string, machc_new: string) =>
    askForText({
      title: 'Please Enter Login Password',
      placeholder: 'Login Password',
      isPassword: true,
      async onConfirm(typed) {
        const password = await readAccountPassword().catch(() => null);
        // The phone may have lost the stored password, and an empty one proves nothing.
        if (!password || typed !== password) {
          showMessage('Wrong Password', { title: 'Notification' });
          return;
        }
        const { current_home_id } = store.getState().config;
        const { isDone, data } = await runUnderVeil(() =>
          connection.replaceHC({ home_id: current_home_id as Id, machc_old, machc_new }),
        );
        if (isDone) open(<ReplaceHcProgress data={{ machc_old, machc_new, ...data }} onCloseAlert={close} />);
      },
    });

  return { askToReplace: askForOld, progress: dialog };
}

const chooseHub = (title: string, hubs: HcRecord[], onChoose: (hub: HcRecord) => void) =>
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
              <Text style={styles.text}>{isSet(hub.is_master) ? 'Master HC' : 'Slave HC'}</Text>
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
