import { useState } from 'react';
import { navigation } from '@/handles/navigation';
import { getTimezone } from '@/platform/phone/timezone';
import { useAppSelector } from '@/store/hooks';
import { hcStrings } from '@/strings';
import { FormRow, RowGroup } from '@/ui';
import { findHubTimezone } from './TimezoneTable';

/** The time zone for the hub. Starts with that of its home, because the hub runs the home's schedules. */
export function useHubTimezone() {
  const homeTimezone = useAppSelector(({ hcConfig }) => hcConfig.home?.timezone);
  return useState(() => findHubTimezone(homeTimezone || getTimezone()));
}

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
