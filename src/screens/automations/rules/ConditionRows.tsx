import { CONDITION_DEVICE } from '@/devices';
import { ruleStrings } from '@/strings';
import { ChoiceRow, RowBlock, RowLabel } from '@/ui';

interface ConditionRowsProps {
  /** A value of `CONDITION_DEVICE`. */
  cond: number;
  /** On and off can't be less or greater. */
  isAmount?: boolean;
  /** Without it the state has to be equal. */
  onChange?: (cond: number) => void;
}

/** How the reported state compares with the one of the rule. */
export const ConditionRows = ({ cond, isAmount = true, onChange }: ConditionRowsProps) => (
  <>
    <RowLabel leftTitle={ruleStrings.condition} />
    <RowBlock>
      {onChange ? (
        ruleStrings.CONDITIONS.slice(0, isAmount ? undefined : CONDITION_DEVICE.LESS).map((title, index) => (
          <ChoiceRow
            key={title}
            leftTitle={title}
            isActive={index === cond}
            onPress={() => onChange(index)}
          />
        ))
      ) : (
        <ChoiceRow leftTitle={ruleStrings.CONDITIONS[CONDITION_DEVICE.EQUAL]} isActive />
      )}
    </RowBlock>
  </>
);
