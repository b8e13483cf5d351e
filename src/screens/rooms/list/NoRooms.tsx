import { useCanEdit } from '@/store/hooks';
import { EmptyNote } from '@/ui/lists/EmptyNote';
import { emptyStrings } from '@/ui/lists/emptyStrings';

/** Rooms show here once they have devices; both are added elsewhere. */
export const NoRooms = (_props: { tabLabel?: string }) => (
  <EmptyNote text={useCanEdit() ? emptyStrings.roomsForEditors : emptyStrings.rooms} />
);
