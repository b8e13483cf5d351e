/*
 * Loads a manufacturer's code sets and lets the user step through them while pressing test keys
 * that make the blaster send real signals. The arrows and the "no" button move an index through
 * the list; "yes" opens the name screen, whose callback saves a remote with the set on show and
 * then closes the screens of this flow. `TestKeys` stays mounted from set to set, and so carries
 * an air conditioner's settings along.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { connection } from '@/connection';
import { irApi } from '@/connection/commands/irApi';
import { IRV2_ALL_TYPE } from '@/devices';
import { runWithLoading } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { createRecordMatcher } from '@/store/edits/createRecordMatcher';
import { useAppStore } from '@/store/hooks';
import type { DeviceRecord, IrData } from '@/store/types';
import { deviceStrings } from '@/strings';
import { ButtonIcon, ButtonOverlay, EditorScreen } from '@/ui';
import { IrRoundButton } from '@/ui/buttons';
import { isTablet } from '@/ui/layout';
import { windowSize } from '@/ui/screenSize';
import { common } from '@/ui/theme';
import { uiStrings } from '@/ui/uiStrings';
import { createTestFrameBuilder, type TestKey } from './createTestFrameBuilder';
import { LibraryStatus } from './LibraryStatus';
import { useCodeLibrary } from './useCodeLibrary';

interface TryCodeSetsProps {
  manufacture: string;
  device_type: string;
  /** The blaster that will send the remote's signals. */
  device: DeviceRecord;
}

/** Number of screens to close once the remote is saved: `ChooseKind`, `ChooseManufacturer` and this one. */
const SCREENS_TO_CLOSE = 3;
/**
 * Calculated once, when the module loads. A phone 384 wide gets (384 - 64) / 2 = 160, and a tablet
 * 1024 wide gets 960 / 5 = 192.
 */
const buttonWidth = (windowSize.width - 64) / (isTablet ? 5 : 2);

/** Shows the manufacturer's IR code sets one at a time, with test keys, until the appliance responds to a set. */
export function TryCodeSets({ manufacture, device_type, device }: TryCodeSetsProps) {
  const library = useCodeLibrary<IrData>(() => connection.irv2GetListData({ device_type, manufacture }));
  const irData = library.entries;
  // Needs no reset on a reload: the retry button appears just for an empty list, and the index
  // can't have left 0 by then.
  const [currentIndex, setCurrentIndex] = useState(0);
  // Undefined while the list loads or if it is empty, which hides the whole page below the status.
  const codeSet = irData?.[currentIndex];
  const store = useAppStore();
  // Created once through the state initializer, so that a second attempt to save after a failure
  // uses the same matcher as the first.
  const [withIds] = useState(() => createRecordMatcher(store, 'remotes'));

  // Runs after the name screen has closed itself. It belongs to the render in which "yes" was
  // pressed, so it saves the code set that was on show then.
  const onDoneEditName = async (name: string) => {
    if (!codeSet) return;
    // Starts from the blaster's record, so the remote keeps its fields, such as `devid`, except
    // for the three replaced here.
    const remote = { ...device, name, irtype: codeSet.device_type, irData: codeSet };
    const { success } = await runWithLoading(() => connection.addOrEditRemote(withIds([remote])));
    // Closes the screens only after a successful save. Otherwise this one stays open at the same
    // code set, and the user can press "yes" again.
    if (success) for (let closed = 0; closed < SCREENS_TO_CLOSE; closed++) navigation.back();
  };
  // With three sets, index 2 is the last, as 2 + 1 >= 3. This disables both the right arrow and
  // "no", so there is no way past the end of the list.
  const isLast = !!irData && currentIndex + 1 >= irData.length;
  const next = () => {
    if (!isLast) setCurrentIndex(currentIndex + 1);
  };

  return (
    <EditorScreen title={manufacture} tabLabel={deviceStrings.setting} isList>
      <LibraryStatus {...library} />
      {!!codeSet && (
        <ScrollView contentContainerStyle={styles.page}>
          <Text style={styles.text}>{`Model ${codeSet.model ?? ''}`}</Text>
          <View style={styles.row}>
            <ButtonIcon
              iconName="keyboard-arrow-left"
              size={36}
              accessibilityLabel={uiStrings.before}
              disable={currentIndex === 0}
              onPress={() => setCurrentIndex(currentIndex - 1)}
            />
            <TestKeys kind={device_type} codeSet={codeSet} devid={device.devid} />
            <ButtonIcon
              iconName="keyboard-arrow-right"
              size={36}
              accessibilityLabel={uiStrings.after}
              disable={isLast}
              onPress={next}
            />
          </View>
          <Text role="status" style={styles.text}>{`${currentIndex + 1}/${irData?.length}`}</Text>
          <View style={styles.question}>
            <Text style={styles.text}>{deviceStrings.askControlIr}</Text>
            <View style={styles.answers}>
              <ButtonOverlay
                title={deviceStrings.noTitle}
                widthButton={buttonWidth}
                disable={isLast}
                onPress={next}
              />
              <ButtonOverlay
                title={deviceStrings.yesTitle}
                widthButton={buttonWidth}
                isActive
                onPress={() => navigation.open('irV2EditName', { onDone: onDoneEditName })}
              />
            </View>
          </View>
        </ScrollView>
      )}
    </EditorScreen>
  );
}

interface TestKeysProps {
  kind: string;
  codeSet: IrData;
  devid: DeviceRecord['devid'];
}

function TestKeys({ kind, codeSet, devid }: TestKeysProps) {
  // One builder serves the whole life of the component, because it remembers an air conditioner's
  // settings. Creating it anew for each code set would throw away the temperature reached so far.
  // It also means that a later change of `kind` would have no effect here.
  const [buildFrame] = useState(() => createTestFrameBuilder(kind));
  // Tries the key on a throwaway builder, since building a frame for an air conditioner also
  // advances its settings. With `buildFrame` here, each render would shift the mode and
  // temperature without a press. An empty frame means that the set has no code for the key.
  const hasCode = (id: TestKey) => !!createTestFrameBuilder(kind)(id, codeSet);
  const isAirConditioner = kind === IRV2_ALL_TYPE.IR_AC;
  const isFan = kind === IRV2_ALL_TYPE.IR_FAN;
  const [second, icon] = isAirConditioner
    ? [deviceStrings.modeAirIR, 'icon-ir-ac-cool']
    : isFan
      ? [deviceStrings.irSpeed, 'icon-ir-fan-speed']
      : [deviceStrings.irMute, 'icon-ir-tv-volume-off'];
  // The same two keys change the temperature of an air conditioner and the volume of other
  // appliances. A fan has neither, and its strip isn't rendered.
  const [up, down] = isAirConditioner
    ? [`${deviceStrings.temp} +`, `${deviceStrings.temp} −`]
    : [deviceStrings.irVolumeUp, deviceStrings.irVolDown];

  // The frame is built on the press and not during rendering, so the remembered settings advance
  // once for each press.
  const renderKey = (id: TestKey, iconName: string, name: string, color?: string) => (
    <IrRoundButton
      isActive={hasCode(id)}
      disable={!hasCode(id)}
      iconName={iconName}
      accessibilityLabel={name}
      backgroundColor={color}
      onPress={() => void irApi.activeV2(devid, buildFrame(id, codeSet))}
    />
  );
  return (
    <>
      <View style={styles.column}>
        {renderKey('power', 'icon-ir-tv-power', deviceStrings.irPower)}
        {renderKey('second', icon, second)}
      </View>
      {!isFan && (
        <View style={styles.strip}>
          {renderKey('up', 'icon-ir-tv-volume-up', up, 'transparent')}
          <Text style={styles.text}>{isAirConditioner ? deviceStrings.temp : deviceStrings.volume}</Text>
          {renderKey('down', 'icon-ir-tv-volume-down', down, 'transparent')}
        </View>
      )}
    </>
  );
}

const palette = common();
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'space-evenly', gap: 16, paddingVertical: 16 },
  text: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_TITLE, textAlign: 'center' },
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  column: { gap: 22 },
  strip: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderRadius: 43,
    backgroundColor: 'rgba(255, 255, 255, 0.15)',
  },
  question: {
    width: '100%',
    gap: 16,
    paddingTop: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: palette.COLOR_SEPARATOR,
  },
  answers: { flexDirection: 'row', justifyContent: 'space-evenly' },
});
