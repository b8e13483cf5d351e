import { useCanEdit } from '@/store/hooks';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';

/** Shown if no room of the home or floor has devices. Rooms and devices are added on other screens. */
export const NoRooms = (_props: { tabLabel?: string }) => (
  <EmptyListMessage text={useCanEdit() ? emptyStrings.roomsForEditors : emptyStrings.rooms} />
);
