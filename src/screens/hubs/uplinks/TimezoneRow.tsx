import { navigation } from '@/handles/navigation';
import { hcStrings } from '@/strings';
import { FormRow, RowGroup } from '@/ui';

export const DEFAULT_TIMEZONE = 'Asia/Bangkok';

interface TimezoneRowProps {
  zone: string;
  onChange: (zone: string) => void;
}

export const TimezoneRow = ({ zone, onChange }: TimezoneRowProps) => (
  <RowGroup>
    <FormRow
      leftTitle={hcStrings.timezone}
      rightTitle={zone}
      onPress={() =>
        navigation.open('selectTimezone', { zone, onSelected: (timezone) => onChange(timezone.zone) })
      }
    />
  </RowGroup>
);
