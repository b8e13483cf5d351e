import { useState } from 'react';
import { speaker as commands } from '@/connection/commands/speaker';
import { getDeviceName } from '@/devices';
import { hasSucceeded, runWithLoading, showMessage } from '@/handles/feedback';
import { useAppSelector } from '@/store/hooks';
import { getDetailSpeaker, type SpeakerDeviceRecord } from '@/store/selectors/speakerSelectors';
import type { SlaveSpeaker } from '@/store/types';
import { speakerStrings } from '@/strings';
import { ButtonLabelBorder, EditorScreen, Row, RowGroup, RowInput } from '@/ui';

/** `isMaster` is true for a speaker that plays alone or leads a group, and false for the other speakers of a group. */
type SpeakerInfoProps =
  { item: SpeakerDeviceRecord; isMaster: true } | { item: SlaveSpeaker; isMaster: false };

/** Screen with a speaker's name and network details. */
export const SpeakerInfo = ({ item, isMaster }: SpeakerInfoProps) =>
  isMaster ? <DeviceInfo item={item} /> : <SlaveInfo slave={item} />;

function DeviceInfo({ item }: { item: SpeakerDeviceRecord }) {
  // The selector finds nothing if the speaker has joined a group since the screen was opened.
  const speaker = useAppSelector((state) => getDetailSpeaker(state, item)) ?? item;
  const shownName = getDeviceName(speaker);
  const [name, setName] = useState(shownName);
  /** The speaker's new name, which the home's devices show only some seconds later. */
  const [savedName, setSavedName] = useState<string>();

  const rename = async () => {
    const newName = toSpeakerText(name).trim();
    if (!newName) {
      showMessage(speakerStrings.errorNameSpeakerIsNull, { title: speakerStrings.notification });
      return;
    }
    setName(newName);
    const { isDone } = await runWithLoading(() => commands.rename(item.devid, newName), {
      done: speakerStrings.successEditNameDevice,
      isDone: hasSucceeded,
    });
    if (isDone) setSavedName(newName);
  };

  const { apcli0, eth2, mac, essid, uuid } = speaker.attr?.speakerInformation ?? {};
  return (
    <Page
      title={shownName}
      onDone={name === (savedName ?? shownName) ? undefined : rename}
      name={name}
      onChangeName={setName}
      details={[
        ['IP', apcli0 === '0.0.0.0' ? eth2 : apcli0],
        ['MAC', mac],
        ['SSID', essid],
        [speakerStrings.version, '1.1.0'],
        [speakerStrings.buildDate, '20/10/2018'],
      ]}
      uuid={uuid}
    />
  );
}

function SlaveInfo({ slave }: { slave: SlaveSpeaker }) {
  const { name = '', ip, ssid, version, uuid } = slave;
  return (
    <Page
      title={name}
      name={name}
      details={[
        ['IP', ip],
        ['SSID', ssid],
        [speakerStrings.version, version],
      ]}
      uuid={uuid}
    />
  );
}

/**
 * Speakers accept only one line of plain Latin letters: "Phòng Đọc" becomes "Phong Doc". Don't call this during typing:
 * Android's keyboards repeat letters if the text changes while they compose a word.
 */
const toSpeakerText = (text: string): string =>
  text
    .replace(/\r?\n/g, '')
    .replace(/đ/g, 'd')
    .replace(/Đ/g, 'D')
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/[\u0080-\uffff]/g, ' ');

interface PageProps {
  title: string;
  onDone?: () => void;
  name: string;
  onChangeName?: (name: string) => void;
  details: [title: string, value?: string][];
  uuid?: string;
}

const Page = ({ title, onDone, name, onChangeName, details, uuid }: PageProps) => (
  <EditorScreen
    title={title}
    tabLabel={speakerStrings.speakerInfor}
    isUnsaved={!!onDone}
    renderRight={onDone && (() => <ButtonLabelBorder title={speakerStrings.done} onPress={onDone} />)}
  >
    <RowGroup>
      <RowInput
        leftTitle={speakerStrings.speakerName}
        leftRightRatio={0.8}
        placeholder={speakerStrings.inputName}
        value={name}
        onChangeText={onChangeName}
        editable={!!onChangeName}
      />
      {details.map(([label, value]) => (
        <Row key={label} leftTitle={label} rightTitle={value || ' '} />
      ))}
      <Row leftTitle="UUID" rightTitle={uuid || ' '} leftRightRatio={2 / 3} ellipsizeMode="head" />
    </RowGroup>
  </EditorScreen>
);
