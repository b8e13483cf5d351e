import { DEVICE_TRAIT, DEVICE_TYPE } from '@/devices';
import type { DeviceRecord } from '@/store/types';
import { main, secondary } from '../demoTraits';
import { Util } from './util';

interface Speaker {
  name: string;
  /** 24 hexadecimal digits. */
  uuid: string;
  mac: string;
  ip: string;
  /** The name of the Wi-Fi network that it has joined, in hexadecimal digits. */
  essid: string;
  /** The name of the speaker whose music this one plays as its slave. */
  master?: string;
}

const SPEAKERS: Speaker[] = [
  {
    name: 'Media Room',
    uuid: 'FF31F09E1A5B7C20D4E86A13',
    mac: '00:22:6C:4A:10:31',
    ip: '192.168.0.31',
    essid: '65073466065A35',
  },
  {
    name: 'Playroom',
    uuid: 'FF31F09E8D24B6179CA3E50F',
    mac: '00:22:6C:4A:10:32',
    ip: '192.168.0.32',
    essid: '65073466065A35',
    master: 'Media Room',
  },
  {
    name: 'Bedroom',
    uuid: 'FF31F09E42C9D07B5F186EA3',
    mac: '00:22:6C:4A:10:33',
    ip: '192.168.0.33',
    essid: '546176696E',
  },
  {
    name: 'Livingroom Speaker',
    uuid: 'FF31F09EB3760E4D21AC958F',
    mac: '00:22:6C:4A:10:34',
    ip: '192.168.0.34',
    essid: '546176696E',
  },
];

const { PlayController, Speaker, LoopMode, ChangeChannel, ConfigSpeaker } = DEVICE_TRAIT;
const FIRMWARE = '4.2.8020';

const getAccessPointName = ({ name, mac }: Speaker) => `${name.replaceAll(' ', '_')}_${mac.slice(-2)}`;

const toSlaveRecord = (speaker: Speaker) => ({
  name: speaker.name,
  ssid: getAccessPointName(speaker),
  mask: 0,
  volume: 40,
  mute: 0,
  channel: 0,
  battery: 0,
  ip: speaker.ip,
  version: FIRMWARE,
  uuid: `uuid:${`${speaker.uuid}00000000`.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-')}`,
  hash: `speaker_${speaker.uuid}`,
});

export const demoSpeakers: DeviceRecord[] = SPEAKERS.map((speaker) => {
  const { name, uuid, mac, ip, essid, master } = speaker;
  const hash = `speaker_${uuid}`;
  const slaves = SPEAKERS.filter((other) => other.master === name).map(toSlaveRecord);
  return {
    devid: `${Util.mac_hc}_${hash}`,
    hash,
    machc: Util.mac_hc,
    brigde_key: 'speaker',
    macdev: hash,
    type: DEVICE_TYPE.SPEAKER,
    traits: [
      main(PlayController),
      main(Speaker),
      main(LoopMode),
      main(ChangeChannel),
      secondary(ConfigSpeaker),
    ],
    name,
    attr: {
      isSlave: master !== undefined,
      slaveList: { slaves: slaves.length, slave_list: slaves },
      speakerInformation: {
        group: master ? '1' : '0',
        internet: '1',
        uuid,
        mac,
        essid,
        apcli0: ip,
        eth2: '0.0.0.0',
        DeviceName: name,
        GroupName: master ?? name,
        firmware: FIRMWARE,
        Release: '20190215',
        ssid: getAccessPointName(speaker),
      },
    },
  };
});
