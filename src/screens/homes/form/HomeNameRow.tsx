import { homeStrings } from '@/strings';
import { RowInput } from '@/ui';
import type { RowInputProps } from '@/ui/rows/RowInput';

export const LONGEST_NAME = 25;

export const HomeNameRow = (field: RowInputProps) => (
  <RowInput
    firstBorder
    leftRightRatio={false}
    leftTitle={homeStrings.homeName}
    placeholder={homeStrings.inputNameHome}
    maxLength={LONGEST_NAME}
    {...field}
  />
);
