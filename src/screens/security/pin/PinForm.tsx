import { type ReactNode, useState } from 'react';
import { connection } from '@/connection';
import { hasSucceeded, runUnderVeil, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import type { ApiResult } from '@/store/types';
import { commonStrings } from '@/strings';
import { ButtonOverlay, EditorScreen } from '@/ui';
import { PinField } from './PinField';

interface PinFormProps {
  title: string;
  firstLabel: string;
  secondLabel: string;
  /** What still keeps the two from being sent. */
  problemOf: (first: string, second: string) => string | undefined;
  send: (first: string, second: string) => Promise<ApiResult>;
  done: string;
  failed: string;
  /** Between the fields and the button. */
  children?: ReactNode;
}

/** Two PINs to type. The page closes once the cloud has taken them over. */
export function PinForm({
  title,
  firstLabel,
  secondLabel,
  problemOf,
  send,
  children,
  ...texts
}: PinFormProps) {
  const [first, setFirst] = useState('');
  const [second, setSecond] = useState('');

  const save = async () => {
    const problem = problemOf(first, second);
    if (problem) {
      showMessage(problem);
      return;
    }
    const { isDone } = await runUnderVeil(() => send(first, second), { ...texts, isDone: hasSucceeded });
    if (!isDone) return;
    // The home tells its new PIN with its members.
    void connection.checkVersion();
    navigation.back();
  };

  return (
    <EditorScreen title={commonStrings.securityDevices} tabLabel={title} isUnsaved={!!(first || second)}>
      <PinField label={firstLabel} value={first} onChange={setFirst} autoFocus />
      <PinField label={secondLabel} value={second} onChange={setSecond} />
      {children}
      <ButtonOverlay title={title} onPress={() => void save()} />
    </EditorScreen>
  );
}
