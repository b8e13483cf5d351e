/*
 * Runs one dialog for four tasks: creating or renaming a floor or a room. Opening it stores a
 * request that holds the texts and the function that sends the name, so the saving code needs no
 * knowledge of the task. A submitted name is trimmed and checked, then sent under the loading
 * overlay, and the request is cleared when the result allows closing. The dialog exists as long as
 * there is a request.
 */
import { useRef, useState } from 'react';
import { connection } from '@/connection';
import { hasSucceeded, runWithLoading, showMessage } from '@/handles/feedback';
import { createRecordMatcher } from '@/store/edits/createRecordMatcher';
import { useAppStore } from '@/store/hooks';
import { isName } from '@/store/services/validators';
import type { ApiResult, FloorRecord, RoomRecord } from '@/store/types';
import { groupStrings } from '@/strings';
import { NameDialog } from '../kit/NameDialog';

interface NameRequest {
  title: string;
  hint: string;
  /** Messages for an empty name, and for a name with characters that hubs don't accept. */
  missingNameText: string;
  invalidNameText: string;
  done: string;
  /**
   * Receives the name already trimmed and accepted by isName.
   */
  send: (name: string) => Promise<ApiResult>;
}

/** Asks for the name of a new or existing floor or room, and saves it. Render `dialog` over the page. */
export function useNameDialog() {
  const [request, setRequest] = useState<NameRequest>();
  // Lives here and not in the dialog, so that opening can fill it with the present name.
  const [text, setText] = useState('');
  // The dialog stays open under the loading overlay, where Enter could submit it again.
  const isSaving = useRef(false);
  const store = useAppStore();

  const openDialog = (next: NameRequest, name = '') => {
    // Set on each opening, so text left from a cancelled dialog doesn't show up in the next one.
    setText(name);
    setRequest(next);
  };
  const save = async ({ missingNameText, invalidNameText, done, send }: NameRequest) => {
    // A ref changes at once, while state would change only with the next render, too late for a
    // second Enter pressed right after the first.
    if (isSaving.current) return;
    const name = text.trim();
    if (!isName(name)) {
      // The trimmed name picks the message: three spaces become an empty string and count as
      // missing, while a non-empty name that isName rejects counts as invalid. The dialog stays
      // open with the typed text.
      showMessage(name ? invalidNameText : missingNameText, {
        title: groupStrings.notify,
        okText: groupStrings.ok,
      });
      return;
    }
    isSaving.current = true;
    const { canClose } = await runWithLoading(() => send(name), { done, isDone: hasSucceeded });
    isSaving.current = false;
    // The dialog stays open after a failure, so that the user can retry.
    if (canClose) setRequest(undefined);
  };

  return {
    nameFloor: (floor: Partial<FloorRecord> = {}) => {
      const { floorid, name: before } = floor;
      // The matcher is created when the dialog opens, but applied when the name is sent, which can
      // be much later and more than once if the user retries.
      const withIds = createRecordMatcher(store, 'floors');
      openDialog(
        {
          title: floorid === undefined ? groupStrings.createNewFloor : groupStrings.floorName,
          hint: groupStrings.inputFloorName,
          missingNameText: groupStrings.errorNameFloorIsNull,
          invalidNameText: groupStrings.errorNameFloorIsSymbol,
          done: floorid === undefined ? groupStrings.successAddFloor : groupStrings.successEditFloor,
          // A new floor has an undefined floorid. The second argument is the record as it was when
          // the dialog opened, next to the change with the new name.
          send: (name) => connection.addOrEditFloor(withIds([{ floorid, name }]), floor),
        },
        before,
      );
    },
    // The roomid decides the task: `{ floorid: 4 }` creates a room on floor 4, and `{ floorid: 4,
    // roomid: 5 }` renames room 5.
    nameRoom: (room: Partial<RoomRecord>) => {
      const { floorid, roomid, name: before } = room;
      const withIds = createRecordMatcher(store, 'rooms');
      openDialog(
        {
          title: roomid === undefined ? groupStrings.createNewRoom : groupStrings.roomName,
          hint: groupStrings.inputRoomName,
          missingNameText: groupStrings.errorNameRoomIsNull,
          invalidNameText: groupStrings.errorNameRoomIsSymbol,
          done: roomid === undefined ? groupStrings.successAddRoom : groupStrings.successEditRoom,
          send: (name) => connection.addOrEditRoom(withIds([{ floorid, roomid, name }]), room),
        },
        before,
      );
    },
    dialog: request && (
      <NameDialog
        title={request.title}
        description={request.hint}
        value={text}
        onChangeText={setText}
        cancelText={groupStrings.cancel}
        onCancel={() => setRequest(undefined)}
        okText={groupStrings.ok}
        onOk={() => save(request)}
      />
    ),
  };
}
