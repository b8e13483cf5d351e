/*
 * Draws one follower of a speaker group below the card of its leader, tied to it by connecting
 * lines, with a name, a menu and a volume row. Its commands are addressed by the leader's `devid`
 * plus this speaker's `ip`, and they run only if `runIfSpeakerOnline` finds the leader online. The
 * mute state on screen comes from the `slave` prop, so it changes with the next record and not
 * with the press itself.
 */
import { StyleSheet, View } from 'react-native';
import { speaker as commands } from '@/connection/commands/speaker';
import { getDeviceName } from '@/devices';
import { navigation } from '@/handles/navigation';
import { useAppSelector } from '@/store/hooks';
import { getListSpeakerWithSlave, type SpeakerDeviceRecord } from '@/store/selectors/speakerSelectors';
import type { SlaveSpeaker } from '@/store/types';
import { speakerStrings } from '@/strings';
import { common } from '@/ui/theme';
import { getVolumeText, send, showToastOnSuccess } from '../speakerCommands';
import { CardSurface } from './CardSurface';
import { changeSpeakerGroup } from './groups';
import { runIfSpeakerOnline } from './runIfSpeakerOnline';
import type { Choose } from './SpeakerCard';
import { SpeakerCardHeader } from './SpeakerCardHeader';
import { VolumeRow } from './VolumeRow';

interface SlaveSpeakerRowProps {
  slave: SlaveSpeaker;
  master: SpeakerDeviceRecord;
  /**
   * The last row leaves out the trunk, so the line ends in its elbow instead of running on below
   * the group.
   */
  isLast: boolean;
  choose: Choose;
}

/** Row of a speaker in a group. Its commands go through the speaker that leads the group. */
export function SlaveSpeakerRow({ slave, master, isLast, choose }: SlaveSpeakerRowProps) {
  const { ip, hash } = slave;
  const { devid } = master;
  // Without a hash the search is skipped, because `undefined` would match a listed speaker that
  // has no hash either.
  const device = useAppSelector((state) =>
    hash ? getListSpeakerWithSlave(state).find((speaker) => speaker.hash === hash) : undefined,
  );
  const name = device ? getDeviceName(device) : (slave.name ?? '');
  // `Number` makes 1 and '1' equal. A missing value becomes NaN and counts as not muted.
  const isMuted = Number(slave.mute) === 1;

  const showMore = () =>
    choose([
      {
        title: speakerStrings.speakerInfor,
        leftIconName: 'info',
        onPress: () => navigation.open('speakerInfo', { item: slave, isMaster: false }),
      },
      {
        title: speakerStrings.unJoinGroup,
        leftIconName: 'speaker-group',
        onPress: () =>
          runIfSpeakerOnline(master, () => changeSpeakerGroup(() => commands.kichOutSlave(devid, [ip]))),
      },
    ]);
  // The command receives the current mute value, not the wanted one. Only muting is confirmed with
  // a toast.
  const toggleMute = () => {
    const change = commands.muteSlave(devid, ip, String(slave.mute));
    if (isMuted) send(change);
    else void showToastOnSuccess(change, speakerStrings.mute);
  };
  // The promise has to be returned, because `VolumeRow` awaits it and moves the slider back on a
  // falsy result.
  const changeVolume = (volume: number) =>
    showToastOnSuccess(commands.changeVolumeSlave(devid, ip, volume), getVolumeText(volume));

  return (
    <View style={styles.row}>
      <View style={styles.branch}>
        <View style={styles.elbow} />
        {!isLast && <View style={styles.trunk} />}
      </View>
      <CardSurface style={styles.card}>
        <SpeakerCardHeader name={name} onMore={showMore} />
        <VolumeRow
          name={name}
          report={slave}
          volume={slave.volume}
          isMuted={isMuted}
          onMute={() => runIfSpeakerOnline(master, toggleMute)}
          onChange={(volume) => runIfSpeakerOnline(master, () => changeVolume(volume))}
        />
      </CardSurface>
    </View>
  );
}

const palette = common();
/**
 * Both lines share `left: 20`, so the elbow and the trunk overlap and look like one line.
 */
const line = { position: 'absolute', left: 20, borderColor: palette.COLOR_ICON_NORMAL } as const;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  branch: { width: 44 },
  elbow: {
    ...line,
    top: 0,
    height: '55%',
    right: 4,
    borderLeftWidth: 1,
    borderBottomWidth: 1,
    borderBottomLeftRadius: 8,
  },
  trunk: { ...line, top: 0, bottom: 0, borderLeftWidth: 1 },
  card: { flex: 1, marginTop: 8, padding: 8 },
});
