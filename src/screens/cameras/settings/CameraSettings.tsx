/*
 * Shows the settings of a camera in three tabs. The video settings are edited and saved in their
 * tab, while the rows for security and triggers each open a screen of their own. The config from
 * `useCameraDevice` decides which rows appear. The rows hand over just the camera, not the config.
 */
import { navigation } from '@/handles/navigation';
import type { CameraConfig } from '@/store/protocol/cameraConfig';
import type { CameraRecord } from '@/store/types';
import { cameraStrings } from '@/strings';
import { Body, CustomNavBar, FormRow, RowGroup, TabView } from '@/ui';
import { SettingsTab } from './SettingsPage';
import { StreamSettingsTab } from './StreamSettingsTab';
import { type CameraProps, useCameraDevice } from './useCameraDevice';

/** Lists the settings of a camera. Settings that the hub doesn't store for this camera are left out. */
export function CameraSettings({ camera }: CameraProps) {
  // `save` is used here for the video only. It takes the name of the group and an object with just
  // the changed section.
  const { config, save } = useCameraDevice(camera);
  return (
    <Body rightImage paddingLeft={false}>
      <CustomNavBar title={camera.name} />
      <TabView>
        <StreamSettingsTab
          key="video"
          tabLabel={cameraStrings.videoSetting}
          stored={config?.StreamConfig?.StreamingChannel}
          onSave={(StreamingChannel) => save('StreamConfig', { StreamingChannel })}
        />
        <SettingsTab key="security" tabLabel={cameraStrings.securitySetting}>
          {hasAny(config?.SecurityConfig) && (
            <SecurityRows camera={camera} sections={config?.SecurityConfig} />
          )}
        </SettingsTab>
        <SettingsTab key="trigger" tabLabel={cameraStrings.triggerSetting}>
          {hasAny(config?.TriggerConfig) && <TriggerRows camera={camera} sections={config?.TriggerConfig} />}
        </SettingsTab>
      </TabView>
    </Body>
  );
}

/**
 * Tells whether at least one section has a value. A missing group and `{ AudioAlarm: undefined }`
 * both give false, which becomes the tab's child and makes `SettingsTab` show its empty message.
 */
const hasAny = (sections: object = {}) => Object.values(sections).some(Boolean);

interface RowsProps<Sections> {
  camera: CameraRecord;
  sections?: Sections;
}

/**
 * A section that is an empty object still gets its row, because `{}` is truthy. What counts is
 * that the section is stored, since `save` refuses sections that the stored group lacks.
 */
const SecurityRows = ({ camera, sections = {} }: RowsProps<CameraConfig['SecurityConfig']>) => (
  <RowGroup>
    {sections.SceneChangeDetection && (
      <FormRow
        leftTitle={cameraStrings.sceneChangeDetection}
        onPress={() => navigation.open('cameraSceneChangeDetection', { camera })}
      />
    )}
    {sections.FieldDetection && (
      <FormRow
        leftTitle={cameraStrings.intrusionDetection}
        onPress={() => navigation.open('cameraIntrusionDetection', { camera })}
      />
    )}
    {sections.LineDetection && (
      <FormRow
        leftTitle={cameraStrings.lineDetection}
        onPress={() => navigation.open('cameraLineDetection', { camera })}
      />
    )}
  </RowGroup>
);

/**
 * The default for `sections` just satisfies the types: `hasAny` has already found a value when
 * these rows render, so the group exists.
 */
const TriggerRows = ({ camera, sections = {} }: RowsProps<CameraConfig['TriggerConfig']>) => (
  <RowGroup>
    {sections.WhiteLightAlarm && (
      <FormRow
        leftTitle={cameraStrings.flashingAlarm}
        onPress={() => navigation.open('cameraFlashingLightSetting', { camera })}
      />
    )}
    {sections.AudioAlarm && (
      <FormRow
        leftTitle={cameraStrings.audibleAlarm}
        onPress={() => navigation.open('cameraAudioAlarmSetting', { camera })}
      />
    )}
  </RowGroup>
);
