import type { CameraConfig } from '@/store/protocol/cameraConfig';
import type { CameraRecord } from '@/store/types';
import type { FakeHome } from './fakeHome';
import { HUB_MAC } from './sampleHome';

const devid = `${HUB_MAC}_camera_gate`;

const detectionSettings = {
  sensitivityLevel: 50,
  detectionTarget: ['human'],
  EventTrigger: { EventTriggerNotificationList: [{ id: 'beep', notificationMethod: 'beep' }] },
};

const config = {
  StreamConfig: {
    StreamingChannel: {
      id: 101,
      Video: {
        videoResolutionWidth: 1280,
        videoResolutionHeight: 720,
        videoQualityControlType: 'vbr',
        fixedQuality: 60,
        vbrUpperCap: 4096,
        maxFrameRate: '2500',
        videoCodecType: 'H.264',
      },
    },
  },
  SecurityConfig: {
    SceneChangeDetection: { id: 1, enabled: true, sensitivityLevel: 50 },
    FieldDetection: {
      enabled: true,
      FieldDetectionRegionList: {
        FieldDetectionRegion: [
          { id: 1, ...detectionSettings, timeThreshold: 3, RegionCoordinatesList: { RegionCoordinates: [] } },
          { id: 2, sensitivityLevel: 10 },
        ],
      },
    },
    LineDetection: {
      enabled: true,
      LineItemList: {
        LineItem: [
          { id: 1, ...detectionSettings, directionSensitivity: 'any', CoordinatesList: { Coordinates: [] } },
        ],
      },
    },
  },
  TriggerConfig: {
    WhiteLightAlarm: { durationTime: 15, frequency: 'medium' },
    AudioAlarm: {
      alarmTimes: 3,
      audioID: '2',
      audioVolume: 40,
      audioList: [
        { audioID: 1, audioDescription: 'Siren' },
        { audioID: 2, audioDescription: 'Dog' },
      ],
    },
  },
};

export const sampleCamera: CameraRecord = {
  camid: 'gate',
  type: '1',
  name: 'Gate',
  user: 'anna',
  pass: 'gate-secret',
  ip: '10.0.0.5',
  port: '554',
  dns: '',
  port2: '',
  channel: '1',
  main: '0',
  string: '',
  roomid: '4',
  device: { devid },
};

/** Adds a camera in the hall, with sample settings and the given snapshots. */
export function addSampleCamera(home: FakeHome, urls: string[] = []): void {
  home.config.cameras.push({ ...sampleCamera });
  home.config.devices.push({
    devid,
    machc: HUB_MAC,
    brigde_key: 'camera',
    type: 'CAMERA',
    name: 'Gate',
    camid: sampleCamera.camid,
    traits: [{ name: 'CameraEvent', is_main: true }],
    config: structuredClone(config),
  });
  home.states.set(devid, { CameraSnapshot: { urls, time: 1_700_000_000 } });
}

/** Returns the camera's settings as the hub has stored them. */
export const getCameraConfig = (home: FakeHome): CameraConfig | undefined =>
  home.config.devices.find((device) => device.devid === devid)?.config;
