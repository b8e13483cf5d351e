import { useState } from 'react';
import { LayoutAnimation } from 'react-native';
import { showMessage } from '@/handles/feedback';
import type { Id, RuleNotify } from '@/store/types';
import { sceneStrings } from '@/strings';
import { ChoiceRow, EditorScreen, RowGroup, RowInput2, RowSwitch } from '@/ui';
import { useHasChanged } from '@/ui/editing/useHasChanged';
import { CustomLayoutLinear } from '@/ui/motion/layoutAnimations';

export interface ReminderProps {
  notify?: RuleNotify;
  /** The recipient of a new reminder. The email address is used if there is one, otherwise the phone number. */
  user: { email?: string | null; phone?: string | null };
  /** Called with the edited reminder, or with undefined if it is off. Has to close the screen. */
  onDone?: (notify?: RuleNotify) => void;
}

interface RemindEditorProps extends ReminderProps {
  title: string;
  errorContentIsNull: string;
  /** Converts a lead time to the format that is stored. */
  formatMinutes: (minutes: number) => Id;
}

const LEAD_TIMES = [0, 5, 10, 15, 20, 30];
const DEFAULT_LEAD_TIME = 5;

/** Edits a reminder: a text that is sent some minutes before a scene or schedule runs. */
export function RemindEditor({
  title,
  errorContentIsNull,
  formatMinutes,
  notify,
  user,
  onDone,
}: RemindEditorProps) {
  const [isOn, setIsOn] = useState(!!notify);
  const [content, setContent] = useState(notify?.content ?? '');
  const [leadTime, setLeadTime] = useState(() =>
    Number.isNaN(parseMinutes(notify?.before)) ? formatMinutes(DEFAULT_LEAD_TIME) : notify?.before,
  );
  const [hasChange, setHasChange] = useState(false);

  const createNotify = () => ({ ...notify, push: [user.email || user.phone || ''], sms: [], email: [] });
  const done = () => {
    if (isOn && !content.trim()) showMessage(errorContentIsNull);
    else
      onDone?.(
        isOn
          ? { ...(hasRecipients(notify) ? notify : createNotify()), content, before: leadTime }
          : undefined,
      );
  };
  return (
    <EditorScreen
      title={title}
      tabLabel={sceneStrings.remind}
      isUnchanged={!hasChange}
      isUnsaved={useHasChanged(isOn && [content, parseMinutes(leadTime)])}
      onDone={done}
    >
      <RowGroup>
        <RowSwitch
          leftTitle={sceneStrings.remind}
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
          <RowGroup>
            <RowInput2
              placeholder={sceneStrings.content}
              returnKeyType="done"
              value={content}
              onChangeText={(text) => {
                setHasChange(true);
                setContent(text);
              }}
            />
          </RowGroup>
          <RowGroup>
            {LEAD_TIMES.map((time) => (
              <ChoiceRow
                key={time}
                leftTitle={sceneStrings.minutes(time)}
                isActive={time === parseMinutes(leadTime)}
                onPress={() => {
                  setHasChange(true);
                  setLeadTime(formatMinutes(time));
                }}
              />
            ))}
          </RowGroup>
        </>
      )}
    </EditorScreen>
  );
}

const parseMinutes = (leadTime?: Id | null) => Number.parseInt(String(leadTime), 10);

const hasRecipients = ({ push, sms, email }: RuleNotify = {}) =>
  [push, sms, email].some((recipients) => recipients?.length);
