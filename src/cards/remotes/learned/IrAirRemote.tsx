/*
 * Combines the learned keys of an air conditioner with a status display. A tap runs through send,
 * which updates the displayed state and then lets useLearnedKeys send the command or offer to
 * learn the key. The displayed state starts from the stored one and afterwards follows the taps
 * made here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getPresetLines, IR_ID_AIR, irGetIconAndNameAir } from '@/devices';
import type { IrPreset, StateAcIr } from '@/store/types';
import { IrRoundButton } from '@/ui/buttons';
import { screenSize } from '@/ui/screenSize';
import { AirStatus } from '../AirStatus';
import { getFittingScale, KeyBlock } from '../KeyBlock';
import { IrAirPresetKey } from './IrAirPresetKey';
import { type LearnedPadProps, useLearnedKeys } from './useLearnedKeys';

const PRESETS: readonly (readonly string[])[] = [
  [IR_ID_AIR.air_btn1, IR_ID_AIR.air_btn2, IR_ID_AIR.air_btn3],
  [IR_ID_AIR.air_btn4, IR_ID_AIR.air_btn5, IR_ID_AIR.air_btn6],
];
const FULL_SIZE = { width: 420, height: 540 };
const width = Math.min(400, screenSize.width - 40);

/** Remote of an air conditioner: keys for on and off, and six keys that each send a complete setting. */
export function IrAirRemote(props: LearnedPadProps) {
  const getKeyName = (buttonId: string) => {
    // The index is -1 for a key outside the presets, so the sum is 0 and the key gets its fixed
    // name. The first key of the second row has index 3 and is called 4 until it is learned; then
    // its setting becomes its name. findCommand is declared further down, which works because
    // useLearnedKeys calls this function only from its own handlers, not during its setup.
    const number = PRESETS.flat().indexOf(buttonId) + 1;
    if (!number) return irGetIconAndNameAir(buttonId).displayName;
    const command = findCommand(buttonId);
    return command ? getPresetLines(command.arrIr).join(', ') : String(number);
  };
  const { getKeyProps, findCommand, press, sheet } = useLearnedKeys(props, getKeyName);
  const [activeButton, setActiveButton] = useState(props.device.stateAcIr);

  const send = (buttonId: string, state?: StateAcIr) => {
    // A tap on an unlearned key sends nothing, so the status must stay as it is.
    if (findCommand(buttonId)) setActiveButton(state);
    press(buttonId, state);
  };
  const powerKey = (buttonId: string, state: 'on' | 'off') => (
    <IrRoundButton
      {...getKeyProps(buttonId)}
      buttonTitle={state.toUpperCase()}
      onPress={() => send(buttonId, state)}
    />
  );

  // The state can be 'on', 'off', a preset or empty. Only a preset has details to show: 'on' gives
  // a lit status without a setting. The type check also lets null through, which is turned into
  // undefined below.
  const preset = typeof activeButton === 'object' ? (activeButton as IrPreset | null) : undefined;
  return (
    <>
      <KeyBlock width={width} scale={getFittingScale(props.size, FULL_SIZE)}>
        <AirStatus isOn={!!activeButton && activeButton !== 'off'} setting={preset ?? undefined} />
        {PRESETS.map((row) => (
          <View key={row[0]} style={styles.presets}>
            {row.map((buttonId) => {
              // A long press does nothing on an unlearned preset key; a tap already offers to
              // learn it.
              const { isActive, accessibilityLabel, onLongPress } = getKeyProps(buttonId);
              const arrIr = findCommand(buttonId)?.arrIr;
              return (
                <IrAirPresetKey
                  key={buttonId}
                  isLearned={isActive}
                  accessibilityLabel={accessibilityLabel}
                  arrIr={arrIr}
                  onPress={() => send(buttonId, arrIr)}
                  onLongPress={() => isActive && onLongPress()}
                />
              );
            })}
          </View>
        ))}
        <View style={styles.power}>
          {powerKey(IR_ID_AIR.air_on, 'on')}
          {powerKey(IR_ID_AIR.air_off, 'off')}
        </View>
      </KeyBlock>
      {sheet}
    </>
  );
}

const styles = StyleSheet.create({
  presets: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 12 },
  power: { flexDirection: 'row', justifyContent: 'space-evenly', marginTop: 12 },
});
