/*
 * Offers separate dialogs for floors and rooms behind one set of functions. Both check the name
 * the same way, and on a fault they close, show a message after a short delay and open again when
 * the user confirms it. They differ in saving: the floor dialog stays open under the veil until
 * the request ends, while the room dialog closes before its request starts.
 */
import { useRef, useState } from 'react';
import { connection } from '@/connection';
import { hasSucceeded, runUnderVeil, showMessage } from '@/handles/feedback';
import { isName } from '@/store/services/validators';
import type { FloorRecord, Id, RoomRecord } from '@/store/types';
import { groupStrings } from '@/strings';
import { NameDialog } from '../kit/NameDialog';

/** The dialog is gone by then. */
const ALERT_DELAY_MS = 350;

/** The dialogs that name new and old floors and rooms. `dialogs` has its place at the end of the screen. */
export function useNaming() {
  const floors = useFloorNaming();
  const rooms = useRoomNaming();
  // newFloor drops any argument, so that a press event can't be mistaken for a floor to rename.
  return {
    newFloor: () => floors.open(),
    renameFloor: floors.open,
    newRoom: rooms.openNew,
    renameRoom: rooms.open,
    dialogs: (
      <>
        {floors.dialog}
        {rooms.dialog}
      </>
    ),
  };
}

/** Keeps the text through messages, and until the hub has answered. */
function useFloorNaming() {
  // Undefined for a new floor. It is set on each opening, so a floor renamed earlier can't be
  // carried over.
  const [floor, setFloor] = useState<FloorRecord>();
  const [text, setText] = useState('');
  const [isOpen, setIsOpen] = useState(false);
  const end = () => {
    setIsOpen(false);
    setText('');
  };
  // The dialog lies open below the veil, and Enter would reach it.
  const isSaving = useRef(false);
  const save = async () => {
    if (isSaving.current) return;
    const fault = faultOf(text, groupStrings.errorNameFloorIsNull, groupStrings.errorNameFloorIsSymbol);
    if (fault) {
      // Hides the dialog without touching the text, so the rejected name is there again when the
      // message is confirmed.
      setIsOpen(false);
      tell(fault, () => setIsOpen(true));
      return;
    }
    // Spreading undefined adds nothing: a new floor gives `{ name: 'Attic' }`, and renaming floor
    // 4 gives `{ name: 'Attic', floorid: 4 }`.
    const change = { name: text.trim(), ...(floor && { floorid: floor.floorid }) };
    isSaving.current = true;
    await runUnderVeil(() => connection.addOrEditFloor([change]), {
      done: floor ? groupStrings.successEditFloor : groupStrings.successAddFloor,
      isDone: hasSucceeded,
    });
    // Released after the request has ended, so that the next floor can be saved.
    isSaving.current = false;
    end();
  };
  return {
    open(edited?: FloorRecord) {
      setFloor(edited);
      setText(edited?.name ?? '');
      setIsOpen(true);
    },
    dialog: isOpen && (
      <NameDialog
        title={groupStrings.createNewFloor}
        description={groupStrings.inputFloorName}
        value={text}
        onChangeText={setText}
        cancelText={groupStrings.cancel}
        onCancel={end}
        okText={groupStrings.ok}
        onOk={save}
      />
    ),
  };
}

/** Gives the text away at once. Only a dialog that was cancelled keeps it, for the next new room. */
function useRoomNaming() {
  // Holds the ids that are sent with the name. Without a roomid the request creates a room, and
  // with one it edits that room.
  const [place, setPlace] = useState<{ floorid?: Id; roomid?: Id }>({});
  const [text, setText] = useState('');
  const [isOpen, setIsOpen] = useState(false);
  const save = () => {
    // Closing comes first, so Enter can't submit the dialog again during the request and no saving
    // flag is needed.
    setIsOpen(false);
    // The code below still sees the typed name, because `text` is the value from this render and
    // setText affects just the next one.
    setText('');
    const fault = faultOf(text, groupStrings.errorNameRoomIsNull, groupStrings.errorNameRoomIsSymbol);
    if (fault) {
      tell(fault, () => setIsOpen(true));
      return;
    }
    runUnderVeil(() => connection.addOrEditRoom([{ ...place, name: text.trim() }]), {
      done: place.roomid === undefined ? groupStrings.successAddRoom : groupStrings.successEditRoom,
      isDone: hasSucceeded,
    });
  };
  return {
    openNew({ floorid }: FloorRecord) {
      // Replaces the whole object, so a roomid from an earlier rename is dropped. The text is left
      // as it is.
      setPlace({ floorid });
      setIsOpen(true);
    },
    open({ floorid, roomid, name }: RoomRecord) {
      setPlace({ floorid, roomid });
      setText(name ?? '');
      setIsOpen(true);
    },
    dialog: isOpen && (
      <NameDialog
        title={groupStrings.createNewRoom}
        description={groupStrings.inputRoomName}
        value={text}
        onChangeText={setText}
        cancelText={groupStrings.cancel}
        onCancel={() => setIsOpen(false)}
        okText={groupStrings.ok}
        onOk={save}
      />
    ),
  };
}

/**
 * The last two parameters are messages, not flags. Returns the one that applies, or undefined if
 * the name can be saved. A name of spaces counts as empty.
 */
function faultOf(name: string, isEmpty: string, hasSymbol: string): string | undefined {
  if (!name.trim()) return isEmpty;
  return isName(name) ? undefined : hasSymbol;
}

/**
 * Waits 350 ms, since the callers close their dialog in the same step. onOk runs when the message
 * is confirmed, not when it appears.
 */
const tell = (message: string, onOk: () => void): void => {
  setTimeout(
    () => showMessage(message, { title: groupStrings.notify, okText: groupStrings.ok, onOk }),
    ALERT_DELAY_MS,
  );
};
