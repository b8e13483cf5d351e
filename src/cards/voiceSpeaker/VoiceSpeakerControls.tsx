import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { connection } from '@/connection';
import { toVolumeLevel } from '@/devices';
import { type loading, showBanner, showMessage } from '@/handles/feedback';
import { APP_EVENT, type AppEvent } from '@/store/appEvents';
import type { TessoStatusMessage } from '@/store/slices/tesso';
import type { ApiResult, Flag, TessoRecord } from '@/store/types';
import { useAppEvent } from '@/store/useAppEvent';
import { speakerStrings, tessoStrings } from '@/strings';
import { ButtonIcon, Row, RowSwitch, TimePicker } from '@/ui';
import { ValueSlider } from '@/ui/sliders/ValueSlider';
import { common } from '@/ui/theme';
import type { TimePickerHandle } from '@/ui/timePicker/TimePicker';
import { TitledCard } from './TitledCard';
import { useSpeakerRequest } from './useSpeakerRequest';

interface VoiceSpeakerControlsProps {
  speaker: TessoRecord;
  /** Loading overlay that covers the controls during a request. */
  spinner?: typeof loading;
}

/** Delay for the next dialog, because the time picker has to close first. */
const PICKER_CLOSE_MS = 350;

const isOn = (flag?: Flag) => Number(flag) === 1;

/**
 * Controls for a voice speaker's volume, silent hours and Bluetooth. A switch changes only after the speaker has
 * confirmed the change.
 */
export function VoiceSpeakerControls({ speaker, spinner }: VoiceSpeakerControlsProps) {
  const { id: tesso_id, silent_start_time: start_time, silent_end_time: end_time } = speaker;
  const sendRequest = useSpeakerRequest(spinner);
  const picker = useRef<TimePickerHandle>(null);
  /** Volume that the user has chosen, until the speaker confirms it. */
  const [pendingVolume, setPendingVolume] = useState<number>();

  useAppEvent(APP_EVENT.onTessoChangeVolume, (message: TessoStatusMessage) => {
    const { volume, mute } = message.payload ?? {};
    const level = Math.trunc(Number(volume));
    const isOwn = String(message.tesso_id) === String(tesso_id);
    if (isOwn && level && !isOn(mute)) showBanner(`${tessoStrings.volumeChangeTo} ${level}`);
  });

  const change = async (event: AppEvent, request: () => Promise<ApiResult>, failureText: string) => {
    const { result } = await sendRequest(request, { event, tesso_id });
    if (result === 'refused' || result === 'unreachable') showBanner(failureText, { type: 'error' });
  };
  const changeVolume = async (volume: number) => {
    setPendingVolume(volume);
    await change(
      APP_EVENT.onTessoChangeVolume,
      () => connection.tessoChangeVolume({ tesso_id, volume }),
      tessoStrings.changeVolumeFailed,
    );
    setPendingVolume(undefined);
  };

  const isMuted = isOn(speaker.enable_mute);
  const isSilent = isOn(speaker.silent_enable);
  const isActive = isOn(speaker.silent_active);
  const hasBluetooth = isOn(speaker.bluetooth);
  const isQuiet = isMuted || isActive;

  const setHours = (fromHour: number, toHour: number) => {
    if (fromHour === toHour) {
      setTimeout(() => showMessage(tessoStrings.errorStartTimeEqualEndTime), PICKER_CLOSE_MS);
      return;
    }
    const hours = { enable: true, start_time: String(fromHour), end_time: String(toHour) };
    void change(
      APP_EVENT.onTessoChangeSilent,
      () => connection.tessoSetTimeSilent({ tesso_id, ...hours }),
      tessoStrings.changeTimeSilentFailed,
    );
  };

  return (
    <>
      <TitledCard cardTitle={tessoStrings.settingVolume}>
        <View style={styles.volume}>
          <ButtonIcon
            iconName={isQuiet ? 'volume_off' : 'volume-up'}
            accessibilityLabel={isMuted ? speakerStrings.unmute : speakerStrings.mute}
            iconColor={isQuiet ? palette.COLOR_TEXT_DANGER : palette.COLOR_ICON_NORMAL}
            onPress={() =>
              change(
                APP_EVENT.onTessoChangeVolume,
                () => connection.tessoMute({ tesso_id, mute: isMuted ? 0 : 1 }),
                tessoStrings.changeVolumeFailed,
              )
            }
          />
          <ValueSlider
            label={speakerStrings.volume}
            value={pendingVolume ?? toVolumeLevel(speaker.volume)}
            lowerColor={palette.SLIDER_LOWER_TRACK_COLOR}
            onSlidingComplete={changeVolume}
            style={styles.slider}
          />
        </View>
      </TitledCard>
      <TitledCard cardTitle={tessoStrings.silentMode}>
        <RowSwitch
          {...transparentRow}
          leftTitle={tessoStrings.onOff}
          isCheck={isSilent}
          switchDisable
          switchOnPress={() =>
            change(
              APP_EVENT.onTessoChangeSilent,
              () =>
                connection.tessoSetTimeSilent({ tesso_id, start_time, end_time, enable: isSilent ? 0 : 1 }),
              isSilent ? tessoStrings.silentModeOffFailed : tessoStrings.silentModeOnFailed,
            )
          }
        />
        <Row
          {...transparentRow}
          leftTitle={tessoStrings.timer}
          rightTitle={`${tessoStrings.from}: ${start_time ?? 0}h ${tessoStrings.to}: ${end_time ?? 0}h`}
          rightIconName="chevron-right"
          disable={!isSilent}
          disableOpacity={0.6}
          onPress={() =>
            picker.current?.selectTime({
              fromHour: Number(start_time),
              toHour: Number(end_time),
              onConfirm: ({ 2: fromHour, 4: toHour }) => setHours(fromHour, toHour),
            })
          }
        />
        {isSilent && (
          <Row
            {...transparentRow}
            leftTitle={tessoStrings.status}
            rightTitle={isActive ? tessoStrings.active : tessoStrings.inactive}
          />
        )}
      </TitledCard>
      <RowSwitch
        borderRadius
        leftTitle={tessoStrings.bluetooth}
        isCheck={hasBluetooth}
        switchDisable
        switchOnPress={() =>
          change(
            APP_EVENT.onTessoChangeBluetooth,
            () => connection.tessoOnOffBluetooth({ tesso_id, on: hasBluetooth ? 0 : 1 }),
            hasBluetooth ? tessoStrings.bluetoothOffFailed : tessoStrings.bluetoothOnFailed,
          )
        }
      />
      <TimePicker
        ref={picker}
        tessoTime
        pickerTitleText={tessoStrings.selectTimer}
        fromTitle={tessoStrings.from}
        toTitle={tessoStrings.to}
        pickerConfirmBtnText={tessoStrings.confirm}
        pickerCancelBtnText={tessoStrings.cancel}
      />
    </>
  );
}

const palette = common();
/** Rows are transparent, because the card behind them has the colour. */
const transparentRow = { backgroundColor: 'transparent' } as const;

const styles = StyleSheet.create({
  volume: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 8, paddingRight: 16 },
  slider: { flex: 1 },
});
