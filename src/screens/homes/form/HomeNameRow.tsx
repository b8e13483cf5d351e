import { homeStrings } from '@/strings';
import { RowInput } from '@/ui';
import type { RowInputProps } from '@/ui/rows/RowInput';

export const MAX_NAME_LENGTH = 25;

export const HomeNameRow = (field: RowInputProps) => (
  <RowInput
    firstBorder
    leftRightRatio={false}
    leftTitle={homeStrings.homeName}
    placeholder={homeStrings.inputNameHome}
    maxLength={MAX_NAME_LENGTH}
    {...field}
  />
);
