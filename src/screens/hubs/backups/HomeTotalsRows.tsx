import type { HomeTotals } from '@/store/slices/backupAndRestore';
import { homeStrings } from '@/strings';
import { FormRow } from '@/ui';

const titles = {
  hcs: 'totalHC',
  devices: 'totalDevices',
  floors: 'totalFloor',
  rooms: 'totalRoom',
  rules: 'totalRule',
  scenes: 'totalScene',
  schedules: 'totalSchedule',
  cameras: 'totalCamera',
  groups: 'totalGroup',
} as const;

/** Shows how many devices, rooms and so on a backup contains. Unknown numbers stay empty. */
export const HomeTotalsRows = ({ totals }: { totals?: HomeTotals | null }) =>
  Object.entries(titles).map(([field, title]) => (
    <FormRow
      key={field}
      isLocked
      leftTitle={homeStrings[title]}
      rightTitle={totals?.[field as keyof HomeTotals]?.toString()}
    />
  ));
