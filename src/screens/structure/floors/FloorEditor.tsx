import { useEffect, useRef, useState } from 'react';
import { LayoutAnimation } from 'react-native';
import { connection } from '@/connection';
import { runWithLoading } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { createRecordMatcher } from '@/store/edits/createRecordMatcher';
import { useAppStore, useCanEdit } from '@/store/hooks';
import type { FloorRecord } from '@/store/types';
import { groupStrings } from '@/strings';
import { ButtonOverlay, EditorScreen, RowGroup, RowInput2 } from '@/ui';
import { useDraft } from '@/ui/editing/useDraft';
import { CustomLayoutLinear } from '@/ui/motion/layoutAnimations';
import { useDebouncedPress } from '@/ui/press/useDebouncedPress';
import type { RowFieldHandle } from '@/ui/rows/useRowField';
import { checkName, NAME_LENGTH } from '../checkName';

const MAX_FLOORS = 5;
const FOCUS_DELAY_MS = 200;

/** Returns the initial text of each field, keyed by the field's index. */
const toNames = (floor?: FloorRecord): Record<number, string> => ({
  ...Array<string>(MAX_FLOORS).fill(''),
  0: floor?.name ?? '',
});

/** Renames a floor or, without `floor`, adds up to five new floors at once. */
export function FloorEditor({ floor }: { floor?: FloorRecord }) {
  const canEdit = useCanEdit();
  const { draft, setDraft, opened, hasChanged } = useDraft(floor, toNames);
  const [hasMore, setHasMore] = useState(false);
  const names = Object.values(draft).slice(0, hasMore ? MAX_FLOORS : 1);
  const fields = useRef<(RowFieldHandle | null)[]>([]);
  const isSaving = useRef(false);
  const store = useAppStore();
  const [withIds] = useState(() => createRecordMatcher(store, 'floors'));

  useEffect(() => {
    if (!hasMore) return;
    const timer = setTimeout(() => fields.current[0]?.focus(), FOCUS_DELAY_MS);
    return () => clearTimeout(timer);
  }, [hasMore]);

  const save = async () => {
    const typedNames = names.map((name) => name.trim()).filter(Boolean);
    const texts = {
      emptyError: groupStrings.errorNameFloorIsNull,
      symbolError: groupStrings.errorNameFloorIsSymbol,
    };
    if (!(typedNames.length ? typedNames : ['']).every((name) => checkName(name, texts)) || isSaving.current)
      return;
    isSaving.current = true;
    const floors = withIds(typedNames.map((name) => (floor ? { name, floorid: floor.floorid } : { name })));
    const { canClose } = await runWithLoading(() => connection.addOrEditFloor(floors, opened), {
      done: floor ? groupStrings.successEditFloor : groupStrings.successAddFloor,
    });
    isSaving.current = false;
    if (canClose) navigation.back();
  };

  return (
    <EditorScreen
      title={groupStrings.roomFloor}
      tabLabel={floor ? groupStrings.editFloor : groupStrings.addFloor}
      isUnchanged={!hasChanged}
      onDone={useDebouncedPress(save)}
      {...(!canEdit && { renderRight: () => null })}
    >
      <RowGroup>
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
            onChangeText={(text) => setDraft((last) => ({ ...last, [index]: text }))}
          />
        ))}
      </RowGroup>
      {canEdit && !floor && !hasMore && (
        <ButtonOverlay
          title={groupStrings.moreFloor}
          onPress={() => {
            LayoutAnimation.configureNext(CustomLayoutLinear);
            setHasMore(true);
          }}
        />
      )}
    </EditorScreen>
  );
}
