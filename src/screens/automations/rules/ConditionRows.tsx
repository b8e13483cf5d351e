import { CONDITION_DEVICE } from '@/devices';
import { ruleStrings } from '@/strings';
import { ChoiceRow, RowBlock, RowLabel } from '@/ui';

interface ConditionRowsProps {
  /** A value of `CONDITION_DEVICE`. */
  cond: number;
  /** Without it the state can only be equal or not. */
  onChange?: (cond: number) => void;
}

/** How the reported state compares with the one of the rule. */
export const ConditionRows = ({ cond, onChange }: ConditionRowsProps) => (
  <>
    <RowLabel leftTitle={ruleStrings.condition} />
    <RowBlock>
      {onChange ? (
        ruleStrings.CONDITIONS.map((title, index) => (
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
