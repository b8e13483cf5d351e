import { CONDITION_DEVICE } from '@/devices';
import { ruleStrings } from '@/strings';
import { ChoiceRow, RowGroup, RowLabel } from '@/ui';

interface ConditionRowsProps {
  /** A value of `CONDITION_DEVICE`. */
  cond: number;
  /** Whether the state is a number. "On" and "off" can't be compared by "less" or "greater". */
  isAmount?: boolean;
  /** Called with the chosen comparison. Without this callback, "equal" is the only choice. */
  onChange?: (cond: number) => void;
}

/** Rows for choosing how the reported state is compared with the state in the rule. */
export const ConditionRows = ({ cond, isAmount = true, onChange }: ConditionRowsProps) => (
  <>
    <RowLabel leftTitle={ruleStrings.condition} />
    <RowGroup>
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
    </RowGroup>
  </>
);
