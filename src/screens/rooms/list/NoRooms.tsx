import { useCanEdit } from '@/store/hooks';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';

/** Note for a home or floor without rooms. The list only has rooms with devices, and both are added elsewhere. */
export const NoRooms = (_props: { tabLabel?: string }) => (
  <EmptyListMessage text={useCanEdit() ? emptyStrings.roomsForEditors : emptyStrings.rooms} />
);
