import { type ReactNode, useState } from 'react';
import { connection } from '@/connection';
import { hasSucceeded, runWithLoading, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import type { ApiResult } from '@/store/types';
import { commonStrings } from '@/strings';
import { ButtonOverlay, EditorScreen } from '@/ui';
import { PinField } from './PinField';

interface PinFormProps {
  title: string;
  firstLabel: string;
  secondLabel: string;
  /** Returns the message for invalid input, or undefined if both PINs can be sent. */
  findError: (first: string, second: string) => string | undefined;
  send: (first: string, second: string) => Promise<ApiResult>;
  done: string;
  failed: string;
  /** Shown between the fields and the button. */
  children?: ReactNode;
}

/** Form with two PIN fields. It closes once the cloud has accepted them. */
export function PinForm({
  title,
  firstLabel,
  secondLabel,
  findError,
  send,
  children,
  ...texts
}: PinFormProps) {
  const [first, setFirst] = useState('');
  const [second, setSecond] = useState('');

  const save = async () => {
    const error = findError(first, second);
    if (error) {
      showMessage(error);
      return;
    }
    const { isDone } = await runWithLoading(() => send(first, second), { ...texts, isDone: hasSucceeded });
    if (!isDone) return;
    // Fetches the home's changed lists, because the list of members contains the new PIN.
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
