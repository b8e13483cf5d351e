import { ruleStrings } from '@/strings';
import { ChoiceRow } from '@/ui';

interface WeekdayRowsProps {
  /** Whether each day is selected, from Monday to Sunday. */
  days: boolean[];
  onChange: (days: boolean[]) => void;
}

export const WeekdayRows = ({ days, onChange }: WeekdayRowsProps) =>
  ruleStrings.DAY_OF_WEEK_EVERY.map((name, day) => (
    <ChoiceRow
      key={name}
      isMultiple
      leftTitle={name}
      isActive={days[day]}
      onPress={() => onChange(days.map((isChosen, other) => (other === day ? !isChosen : isChosen)))}
    />
  ));
