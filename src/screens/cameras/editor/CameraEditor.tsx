/*
 * Edits one camera, stored or new, as a draft that stays local until the user saves. Text inputs
 * and the pickers opened from the rows all feed their values through the same merge function.
 * Saving trims the edited fields, validates the result, sends it over the connection and leaves
 * the screen only when the request allows it. The camera type decides which of the last rows
 * appear and where the keyboard's focus goes next.
 */
import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { connection } from '@/connection';
import { hasSucceeded, runWithLoading, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { createRecordMatcher } from '@/store/edits/createRecordMatcher';
import { useAppSelector, useAppStore, useCanEdit } from '@/store/hooks';
import { getRoomNameByIdSelector } from '@/store/selectors/cameraSelectors';
import type { CameraRecord, RoomRecord } from '@/store/types';
import { cameraStrings } from '@/strings';
import { EditorScreen, FormRow, RowGroup, RowInput } from '@/ui';
import { useDraft } from '@/ui/editing/useDraft';
import type { RowInputProps } from '@/ui/rows/RowInput';
import type { RowFieldHandle } from '@/ui/rows/useRowField';
import { type CameraForm, findCameraError } from './checkCamera';

/**
 * Starting values of a new camera. The room id '-1' counts as no room in findCameraError, so
 * saving is refused until a room is picked. Type '1' makes the channel compulsory. There is no
 * camid, which is how save recognises an addition.
 */
const newCamera: CameraForm = {
  type: '1',
  name: '',
  user: '',
  pass: '',
  ip: '',
  port: '',
  dns: '',
  port2: '',
  channel: '',
  main: '0',
  string: '',
  roomid: '-1',
};

const toCameraForm = (stored?: CameraRecord): CameraForm => stored ?? newCamera;

type TextField = 'name' | 'user' | 'pass' | 'ip' | 'port' | 'dns' | 'port2' | 'channel' | 'string';

/** Form for a camera's connection data and its room. */
export function CameraEditor({ camera: stored }: { camera?: CameraRecord }) {
  const store = useAppStore();
  // The hook runs on every render, as React requires, but useState keeps only the first result. A
  // change of rights while the form is open therefore doesn't lock or unlock it.
  const [canEdit] = useState(useCanEdit());
  // Created once per mounted form, so a second attempt to save uses the same matcher as the first.
  const [withIds] = useState(() => createRecordMatcher(store, 'cameras'));
  const { draft: camera, setDraft: setCamera, opened, hasChanged } = useDraft(stored, toCameraForm);
  const roomName = useAppSelector((state) => getRoomNameByIdSelector(state, { camera }));
  // Stays true after the first edit, even if the user types the old value back. It is separate
  // from hasChanged, which comes from the draft.
  const [hasChange, setHasChange] = useState(false);
  // Handles of the mounted inputs by field name, used to move the focus from one input to the
  // next.
  const fields = useRef<Partial<Record<TextField, RowFieldHandle | null>>>({});

  const change = (changed: CameraForm) => {
    // Merges into the latest draft instead of the rendered one, because a picker may call back
    // with a function from an earlier render. The copy also keeps newCamera and the stored record
    // unmodified.
    setCamera((latest) => ({ ...latest, ...changed }));
    setHasChange(true);
  };
  // Converts the id to text, the form in which newCamera holds it.
  const setRoom = ({ roomid }: RoomRecord) => change({ roomid: String(roomid) });

  const save = async () => {
    Keyboard.dismiss();
    // For a new camera nothing is stored, so every text is trimmed. For a stored one, an edited
    // name ' Hall ' becomes 'Hall', while an untouched password keeps its spaces.
    const record = trimChangedFields(camera, stored);
    // Checks the trimmed record that will be sent. An error ends the save before any request, with
    // the draft intact.
    const error = findCameraError(record);
    if (error) {
      showMessage(error);
      return;
    }
    // If the result doesn't allow closing, the form stays open with its draft, and the user can
    // try again.
    const { canClose } = await runWithLoading(() => connection.addOrEditCamera(withIds([record]), opened), {
      done: record.camid === undefined ? cameraStrings.successAddCamera : cameraStrings.successEditCamera,
      isDone: hasSucceeded,
    });
    if (canClose) navigation.back();
  };

  // Called as a plain function, not used as a component: a component defined in here would be a
  // new type on each render, and its input would remount and lose focus at every keystroke. The
  // given props come last, so they override the defaults. Without a next field, the return key
  // closes the keyboard.
  const renderInput = (field: TextField, next: TextField | undefined, inputProps: RowInputProps) => (
    <RowInput
      leftRightRatio={false}
      ref={(handle) => {
        // React passes null when the input unmounts, for example when a type change swaps the
        // channel for the string field. That is why focusing uses optional chaining.
        fields.current[field] = handle;
      }}
      value={String(camera[field] ?? '')}
      editable={canEdit}
      onChangeText={(text) => change({ [field]: field === 'channel' ? toWholeNumber(text) : text })}
      returnKeyType={next ? 'next' : 'done'}
      submitBehavior={next ? 'submit' : 'blurAndSubmit'}
      onSubmitEditing={() => next && fields.current[next]?.focus()}
      {...inputProps}
    />
  );

  // Type '0' shows the string field instead of the channel and hides the stream row. The hidden
  // values aren't cleared; they remain in the draft and in the saved record.
  const isOtherType = camera.type === '0';
  return (
    <EditorScreen
      title={cameraStrings.camera}
      tabLabel={stored?.name || cameraStrings.addCamera}
      isUnchanged={!hasChange}
      isUnsaved={hasChanged}
      onDone={canEdit ? save : undefined}
    >
      <RowGroup>
        <FormRow
          leftTitle={cameraStrings.cameraType}
          rightTitle={getTypeName(camera.type)}
          isLocked={!canEdit}
          onPress={() =>
            navigation.open('cameraType', { camType: camera.type, onDone: (type) => change({ type }) })
          }
        />
        {renderInput('name', 'user', {
          leftTitle: cameraStrings.cameraName,
          placeholder: cameraStrings.inputName,
          maxLength: 25,
        })}
      </RowGroup>
      <RowGroup>
        <FormRow
          leftTitle={cameraStrings.selectRoom}
          rightTitle={roomName}
          isLocked={!canEdit}
          onPress={() => navigation.open('selectFloor', { onDone: setRoom })}
        />
        {renderInput('user', 'pass', {
          leftTitle: cameraStrings.account,
          placeholder: cameraStrings.inputUser,
          maxLength: 55,
          autoCapitalize: 'none',
        })}
        {renderInput('pass', 'ip', {
          leftTitle: cameraStrings.password,
          placeholder: cameraStrings.inputPass,
          maxLength: 25,
          autoCapitalize: 'none',
          typeInput: 'password',
        })}
      </RowGroup>
      <RowGroup>
        {renderInput('ip', 'port', {
          leftTitle: cameraStrings.ip,
          placeholder: cameraStrings.inputIP,
          maxLength: 16,
          autoCapitalize: 'none',
        })}
        {renderInput('port', 'dns', {
          leftTitle: cameraStrings.internalPort,
          placeholder: cameraStrings.inputPort,
          maxLength: 8,
          keyboardType: 'number-pad',
        })}
        {renderInput('dns', 'port2', {
          leftTitle: cameraStrings.domain,
          placeholder: cameraStrings.inputDns,
          maxLength: 255,
          autoCapitalize: 'none',
        })}
        {renderInput('port2', isOtherType ? 'string' : 'channel', {
          leftTitle: cameraStrings.externalPort,
          placeholder: cameraStrings.inputPort,
          maxLength: 8,
          keyboardType: 'number-pad',
        })}
        {isOtherType
          ? renderInput('string', undefined, {
              leftTitle: cameraStrings.chain,
              placeholder: cameraStrings.inputChain,
              maxLength: 255,
              autoCapitalize: 'none',
            })
          : renderInput('channel', undefined, {
              leftTitle: cameraStrings.channel,
              placeholder: cameraStrings.inputChannel,
              maxLength: 5,
              keyboardType: 'number-pad',
            })}
        {!isOtherType && (
          <FormRow
            leftTitle={cameraStrings.flow}
            rightTitle={camera.main === '1' ? cameraStrings.sub : cameraStrings.main}
            isLocked={!canEdit}
            onPress={() =>
              navigation.open('selectFlow', {
                flow: String(camera.main ?? '0'),
                onDone: (main) => change({ main }),
              })
            }
          />
        )}
      </RowGroup>
    </EditorScreen>
  );
}

/**
 * Any type other than '0' and '1', including a missing one, gets the Hikvision name.
 */
function getTypeName(type?: string): string {
  if (type === '0') return cameraStrings.otherType;
  return type === '1' ? cameraStrings.dahuaType : cameraStrings.hikvisonType;
}

/**
 * Keeps the leading digits: '12a' gives '12' and '007' gives '7'. Empty text and 'abc' parse to
 * NaN, which fails the comparison, so they give an empty string, as does '-3'.
 */
function toWholeNumber(text: string): string {
  const number = Number.parseInt(text, 10);
  return number >= 0 ? String(number) : '';
}

/** Trims only the fields that the user has changed, because a stored password may begin or end with spaces. */
const trimChangedFields = (camera: CameraForm, stored: CameraForm = {}): CameraForm =>
  Object.fromEntries(
    Object.entries(camera).map(([field, value]) => [
      field,
      typeof value === 'string' && value !== stored[field as keyof CameraForm] ? value.trim() : value,
    ]),
  );
