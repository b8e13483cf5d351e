import { useRef, useState } from 'react';
import { connection } from '@/connection';
import { confirm, NO_RESPONSE_STATUS, runWithLoading, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { overlays } from '@/handles/overlays';
import type { PickedFile } from '@/platform/phone/pickPicture';
import { createRecordMatcher } from '@/store/edits/createRecordMatcher';
import { useAppStore, useCanEdit } from '@/store/hooks';
import { UPLOAD } from '@/store/services/mediaUpload';
import { hasHttp } from '@/store/services/validators';
import type { FloorRecord, RoomRecord } from '@/store/types';
import { groupStrings } from '@/strings';
import { Card, DeleteButton, EditorScreen, FormRow, RowGroup, RowInput } from '@/ui';
import { useDraft } from '@/ui/editing/useDraft';
import { choosePicture } from '@/ui/pictures/choosePicture';
import { useDebouncedPress } from '@/ui/press/useDebouncedPress';
import { windowSize } from '@/ui/screenSize';
import { imgs } from '@/ui/theme';
import { checkName, NAME_LENGTH } from '../checkName';

interface RoomEditorProps {
  floor: FloorRecord;
  /** Undefined for a new room. */
  room?: RoomRecord;
}

interface RoomForm {
  name: string;
  /** The new picture, which replaces the room's current one. */
  picked?: PickedFile;
}

const toForm = (room?: RoomRecord): RoomForm => ({ name: room?.name ?? '' });

/** Edits the name and picture of a room, and links to its devices and scenes. */
export function RoomEditor({ floor, room }: RoomEditorProps) {
  const [canEdit] = useState(useCanEdit());
  const { draft, setDraft, opened, hasChanged } = useDraft(room, toForm);
  const { name, picked } = draft;
  const isSaving = useRef(false);
  const store = useAppStore();
  const [withIds] = useState(() => createRecordMatcher(store, 'rooms'));

  const pick = async (from: 'camera' | 'album') => {
    const file = await choosePicture(from, PICTURE_SIZE);
    if (file) setDraft((last) => ({ ...last, picked: file }));
  };

  const save = async () => {
    const texts = {
      emptyError: groupStrings.errorNameRoomIsNull,
      symbolError: groupStrings.errorNameRoomIsSymbol,
    };
    if (!checkName(name.trim(), texts) || isSaving.current) return;
    isSaving.current = true;
    try {
      const image = picked && (await uploadPicture(picked));
      const record = {
        ...(room && { roomid: room.roomid }),
        floorid: room?.floorid ?? floor.floorid,
        name: name.trim(),
      };
      const { canClose } = await runWithLoading(
        () => connection.addOrEditRoom(withIds([image ? { ...record, image } : record]), opened),
        { done: room ? groupStrings.successEditRoom : groupStrings.successAddRoom },
      );
      if (canClose) navigation.back();
    } catch {
      showMessage(groupStrings.errorInternet);
    } finally {
      isSaving.current = false;
    }
  };

  const storedPicture = room?.image && hasHttp(room.image) ? { uri: room.image } : undefined;
  return (
    <EditorScreen
      title={floor.name}
      tabLabel={room?.name ?? groupStrings.addRoom}
      isUnchanged={!hasChanged || !name}
      isUnsaved={hasChanged}
      onDone={useDebouncedPress(save)}
      {...(!canEdit && { renderRight: () => null })}
    >
      <RowGroup>
        <RowInput
          leftTitle={groupStrings.roomName}
          leftRightRatio={false}
          placeholder={groupStrings.inputRoomName}
          value={name}
          maxLength={NAME_LENGTH}
          returnKeyType="done"
          autoFocus={!room}
          editable={canEdit}
          onChangeText={(text) => setDraft((last) => ({ ...last, name: text }))}
        />
      </RowGroup>
      {canEdit && (
        <RowGroup>
          <FormRow leftTitle={groupStrings.takePhoto} onPress={() => pick('camera')} />
          <FormRow leftTitle={groupStrings.selectFromAlbum} onPress={() => pick('album')} />
        </RowGroup>
      )}
      <Card
        cacheImage={!picked && !!storedPicture}
        imageSource={picked ? { uri: picked.path } : storedPicture}
        defaultImageSource={imgs().defaultImageRoom}
        gradientOverlay={false}
      />
      {room && (
        <RowGroup>
          <FormRow
            leftTitle={groupStrings.devices}
            onPress={() => navigation.open('devicesInRoom', { room })}
          />
          <FormRow
            leftTitle={groupStrings.scenes}
            onPress={() => navigation.open('scenesInRoom', { room })}
          />
        </RowGroup>
      )}
      {room && canEdit && <DeleteButton title={groupStrings.deleteRoom} onPress={() => remove(room)} />}
    </EditorScreen>
  );
}

const PICTURE_SIZE = { width: 2 * windowSize.width, height: (2 * windowSize.width * 192) / 342 };

/**
 * Uploads the picture and resolves to its URL. If the server refuses the picture, resolves to undefined, and the room
 * is saved without it. Rejects if there is no response.
 */
async function uploadPicture({ path, name }: PickedFile): Promise<string | undefined> {
  const result = await runWithLoading(() => UPLOAD({ url: path, name }), { failed: '' });
  if (result.statusCode === NO_RESPONSE_STATUS) throw new Error('The picture has not arrived');
  if (result.success) return result.data?.files[0];
  overlays.toast?.show(groupStrings.errorUploadImage);
}

const remove = ({ roomid, name }: RoomRecord): void =>
  confirm({
    title: groupStrings.warning,
    message: `${groupStrings.confirmDeleteRoom}\n${groupStrings.devicesOfDeletedRoom(name)}`,
    async onConfirm() {
      const { isDone } = await runWithLoading(() => connection.deleteRooms([roomid]));
      if (isDone) navigation.back();
    },
  });
