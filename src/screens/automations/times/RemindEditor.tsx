import { useState } from 'react';
import { LayoutAnimation } from 'react-native';
import { showMessage } from '@/handles/feedback';
import type { RuleNotify } from '@/store/types';
import { sceneStrings } from '@/strings';
import { ChoiceRow, EditorScreen, RowBlock, RowInput2, RowSwitch } from '@/ui';
import { CustomLayoutLinear } from '@/ui/motion/layoutAnimations';

/** The signed-in user, who is reached by e-mail address or else by phone number. */
export interface Recipient {
  email?: string | null;
  phone?: string | null;
}

interface RemindEditorProps {
  title: string;
  errorContentIsNull: string;
  notify?: RuleNotify;
  /** Gets what is to be said how many minutes ahead, or nothing when the reminder is off. */
  onDone: (reminder?: { content: string; minutes: number }) => void;
}

const LEAD_TIMES = [0, 5, 10, 15, 20, 30];
const USUAL_LEAD_TIME = 5;

/** A text that reaches the user some minutes before a scene or a schedule runs. */
export function RemindEditor({ title, errorContentIsNull, notify, onDone }: RemindEditorProps) {
  const [isOn, setIsOn] = useState(!!notify);
  const [content, setContent] = useState(notify?.content ?? '');
  const [minutes, setMinutes] = useState(() => {
    const before = Number.parseInt(String(notify?.before), 10);
    return Number.isNaN(before) ? USUAL_LEAD_TIME : before;
  });
  const [hasChange, setHasChange] = useState(false);

  const done = () => {
    if (isOn && !content.trim()) showMessage(errorContentIsNull);
    else onDone(isOn ? { content, minutes } : undefined);
  };
  return (
    <EditorScreen title={title} tabLabel={sceneStrings.remind} isUnchanged={!hasChange} onDone={done}>
      <RowBlock>
        <RowSwitch
          leftTitle={sceneStrings.remind}
          isCheck={isOn}
          onChange={({ checked }) => {
            LayoutAnimation.configureNext(CustomLayoutLinear);
            setHasChange(true);
            setIsOn(checked);
          }}
        />
      </RowBlock>
      {isOn && (
        <>
          <RowBlock>
            <RowInput2
              placeholder={sceneStrings.content}
              returnKeyType="done"
              value={content}
              onChangeText={(text) => {
                setHasChange(true);
                setContent(text);
              }}
            />
          </RowBlock>
          <RowBlock>
            {LEAD_TIMES.map((time) => (
              <ChoiceRow
                key={time}
                leftTitle={sceneStrings.minutes(time)}
                isActive={time === minutes}
                onPress={() => {
                  setHasChange(true);
                  setMinutes(time);
                }}
              />
            ))}
          </RowBlock>
        </>
      )}
    </EditorScreen>
  );
}
