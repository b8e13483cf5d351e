import { useEffect, useRef, useState } from 'react';
import { Keyboard, LayoutAnimation } from 'react-native';
import { connection } from '@/connection';
import { runUnderVeil } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { newRecords } from '@/store/edits/newRecords';
import { useAppStore, useCanEdit } from '@/store/hooks';
import type { FloorRecord } from '@/store/types';
import { groupStrings } from '@/strings';
import { ButtonOverlay, EditorScreen, RowBlock, RowInput2 } from '@/ui';
import { CustomLayoutLinear } from '@/ui/motion/layoutAnimations';
import { useLastPress } from '@/ui/press/useLastPress';
import type { RowFieldHandle } from '@/ui/rows/useRowField';
import { checkName, NAME_LENGTH } from '../checkName';

interface FloorEditorProps {
  /** Without it the user names new floors, up to five at once. */
  floor?: FloorRecord;
  /** Called as the editor closes. */
  onDoneEdit?: () => void;
}

const MOST_FLOORS = 5;
const FOCUS_AFTER_MS = 200;

export function FloorEditor({ floor, onDoneEdit }: FloorEditorProps) {
  const canEdit = useCanEdit();
  /** A name that the user leaves alone follows the floor's. */
  const [typedNames, setNames] = useState<(string | undefined)[]>([undefined]);
  const names = typedNames.map((name) => name ?? floor?.name ?? '');
  const [hasChange, setHasChange] = useState(false);
  const fields = useRef<(RowFieldHandle | null)[]>([]);
  const isSaving = useRef(false);
  const store = useAppStore();
  const [withIds] = useState(() => newRecords(store, 'floors'));
  const hasMore = names.length > 1;

  useEffect(() => {
    if (!hasMore) return;
    const timer = setTimeout(() => fields.current[0]?.focus(), FOCUS_AFTER_MS);
    return () => clearTimeout(timer);
  }, [hasMore]);

  const close = () => {
    Keyboard.dismiss();
    onDoneEdit?.();
    navigation.back();
  };
  const save = async () => {
    const typed = names.map((name) => name.trim()).filter(Boolean);
    const texts = {
      isEmpty: groupStrings.errorNameFloorIsNull,
      hasSymbol: groupStrings.errorNameFloorIsSymbol,
    };
    if (!(typed.length ? typed : ['']).every((name) => checkName(name, texts)) || isSaving.current) return;
    isSaving.current = true;
    const floors = withIds(typed.map((name) => (floor ? { name, floorid: floor.floorid } : { name })));
    const { isOver } = await runUnderVeil(() => connection.addOrEditFloor(floors, floor), {
      done: floor ? groupStrings.successEditFloor : groupStrings.successAddFloor,
    });
    isSaving.current = false;
    if (isOver) close();
  };

  return (
    <EditorScreen
      title={groupStrings.roomFloor}
      tabLabel={floor ? groupStrings.editFloor : groupStrings.addFloor}
      isUnchanged={!hasChange}
      onDone={useLastPress(save)}
      onBack={close}
      {...(!canEdit && { renderRight: () => null })}
    >
      <RowBlock>
        {names.map((name, index) => (
          <RowInput2
            // biome-ignore lint/suspicious/noArrayIndexKey: the fields keep their places
            key={index}
            ref={(field) => {
              fields.current[index] = field;
            }}
            placeholder={groupStrings.floorName}
            value={name}
            maxLength={NAME_LENGTH}
            editable={canEdit}
            autoFocus={index === 0}
            returnKeyType={index === names.length - 1 ? 'done' : 'next'}
            submitBehavior={index === names.length - 1 ? 'blurAndSubmit' : 'submit'}
            onSubmitEditing={() => fields.current[index + 1]?.focus()}
            onChangeText={(text) => {
              setNames((all) => all.map((other, place) => (place === index ? text : other)));
              setHasChange(true);
            }}
          />
        ))}
      </RowBlock>
      {canEdit && !floor && !hasMore && (
        <ButtonOverlay
          title={groupStrings.moreFloor}
          onPress={() => {
            LayoutAnimation.configureNext(CustomLayoutLinear);
            setNames([names[0], ...Array(MOST_FLOORS - 1).fill('')]);
          }}
        />
      )}
    </EditorScreen>
  );
}
