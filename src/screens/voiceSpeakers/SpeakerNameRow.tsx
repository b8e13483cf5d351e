/*
 * Name field for a voice speaker with preset texts and length limit, which the caller's props can
 * override.
 */
import { tessoStrings } from '@/strings';
import { RowInput } from '@/ui';
import type { RowInputProps } from '@/ui/rows/RowInput';

export const SpeakerNameRow = (field: RowInputProps) => (
  <RowInput
    leftTitle={tessoStrings.name}
    placeholder={tessoStrings.inputTessoName}
    maxLength={30}
    returnKeyType="done"
    {...field}
  />
);
