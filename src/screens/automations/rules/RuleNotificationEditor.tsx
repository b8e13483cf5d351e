import { useRef, useState } from 'react';
import { LayoutAnimation } from 'react-native';
import { showMessage } from '@/handles/feedback';
import { isSilenced } from '@/store/automations/alarmRules';
import { formatDelay } from '@/store/automations/dateTimeUtils';
import { useCanEdit } from '@/store/hooks';
import type { HomeUser, RuleNotify } from '@/store/types';
import { ruleStrings } from '@/strings';
import { ActionSheet, EditorScreen, FormRow, RowGroup, RowInput2, RowLabel, RowSwitch } from '@/ui';
import { useHasChanged } from '@/ui/editing/useHasChanged';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { CustomLayoutLinear } from '@/ui/motion/layoutAnimations';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { useDelayPicker } from '../times/useDelayPicker';
import { RecipientRows } from './RecipientRows';

interface RuleNotificationEditorProps {
  notify?: RuleNotify;
  /** The home's members. */
  users?: readonly HomeUser[];
  /** Called with the edited notification. Has to close the screen. */
  onDone?: (notify: RuleNotify) => void;
}

const createEmptyRecipients = () => ({ push: [], sms: [], email: [], smsDuvo: [], callDuvo: [] });
const TIMES = Array.from({ length: 10 }, (_, index) => index + 1);

const toNotifyForm = (notify?: RuleNotify) => ({
  ...notify,
  push: notify?.push ?? [],
  sms: notify?.sms ?? [],
  email: notify?.email ?? [],
  smsDuvo: notify?.smsDuvo ?? [],
  callDuvo: notify?.callDuvo ?? [],
  content: notify?.content ?? '',
  notifyTimes: notify?.notifyTimes ?? 1,
  notifyCycle: notify?.notifyCycle ?? (notify ? 0 : 1),
});

/**
 * Edits the recipients, text and repetitions of a rule's notification. Keeps phone numbers that other apps have added.
 */
export function RuleNotificationEditor({
  notify: storedNotify,
  users = [],
  onDone,
}: RuleNotificationEditorProps) {
  const canEdit = useCanEdit();
  const [notify, setNotify] = useState(() => toNotifyForm(storedNotify));
  const { push, sms, email, smsDuvo, callDuvo } = notify;
  const hasRecipients = [push, sms, email, smsDuvo, callDuvo].some((list) => list.length > 0);
  const [isOn, setIsOn] = useState(hasRecipients && !isSilenced({ out: { notify: storedNotify } }));
  const [hasChange, setHasChange] = useState(false);
  const timesSheet = useRef<SheetHandle>(null);
  const { picker, pickDelay } = useDelayPicker();

  const change = (fields: Partial<typeof notify>) => {
    setHasChange(true);
    setNotify((last) => ({ ...last, ...fields }));
  };
  const done = () => {
    const needsText = [push, email, sms, smsDuvo].some((list) => list.length > 0);
    if (!isOn) onDone?.({ ...createEmptyRecipients(), content: '' });
    else if (needsText && !notify.content.trim()) showMessage(ruleStrings.errorContentIsNull);
    else if (!hasRecipients) showMessage(ruleStrings.errorSelectTypeNotifi);
    else {
      const { notify_disabled: _, ...enabledNotify } = notify;
      onDone?.(enabledNotify);
    }
  };

  const members = users.filter(({ enable }) => Number(enable) === 1);
  const isText = (address?: string): address is string => !!address;
  return (
    <EditorScreen
      title={ruleStrings.settingRule}
      tabLabel={ruleStrings.notification}
      isUnchanged={!hasChange}
      isUnsaved={useHasChanged(isOn && notify) && canEdit}
      onDone={canEdit ? done : undefined}
      overlay={
        <>
          {picker}
          <ActionSheet
            ref={timesSheet}
            title={ruleStrings.chooseNotifyTimes}
            options={TIMES.map((notifyTimes) => ({
              title: ruleStrings.times(notifyTimes),
              onPress: () => change({ notifyTimes }),
            }))}
            bottomTitle={ruleStrings.cancel}
            defaultWidth
          />
        </>
      }
    >
      <RowGroup>
        <RowSwitch
          leftTitle={isOn ? ruleStrings.on : ruleStrings.off}
          accessibilityLabel={ruleStrings.notification}
          isCheck={isOn}
          onChange={({ checked }) => {
            LayoutAnimation.configureNext(CustomLayoutLinear);
            setHasChange(true);
            setIsOn(checked);
          }}
        />
      </RowGroup>
      {isOn && (
        <>
          <RowLabel leftTitle={ruleStrings.content} />
          <RowGroup>
            <RowInput2
              placeholder={ruleStrings.content}
              value={notify.content}
              onChangeText={(content) => change({ content })}
            />
          </RowGroup>
          <RowGroup>
            <FormRow
              leftTitle={ruleStrings.notifyTimes}
              rightTitle={ruleStrings.times(notify.notifyTimes)}
              onPress={() => timesSheet.current?.show()}
            />
            {notify.notifyTimes > 1 && (
              <FormRow
                leftTitle={ruleStrings.notifyCycle}
                rightTitle={formatDelay(notify.notifyCycle)}
                onPress={() => pickDelay(notify.notifyCycle, (notifyCycle) => change({ notifyCycle }))}
              />
            )}
          </RowGroup>
          <RowLabel leftTitle={ruleStrings.typeNotification} />
          <RecipientRows
            title={ruleStrings.pushNotification}
            addresses={members.map((user) => user.email || user.phone).filter(isText)}
            chosen={push}
            isLocked={!canEdit}
            emptyText={emptyStrings.members}
            onChange={(changed) => change({ push: changed })}
          />
          <RecipientRows
            title={ruleStrings.sendEmail}
            addresses={members.map((user) => user.email).filter(isText)}
            chosen={email}
            isLocked={!canEdit}
            emptyText={members.length > 0 ? emptyStrings.emails : emptyStrings.members}
            onChange={(changed) => change({ email: changed })}
          />
        </>
      )}
    </EditorScreen>
  );
}
