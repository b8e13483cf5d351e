import { useCallback, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { connection } from '@/connection';
import { isOk, runWithLoading } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { getLastFwHcSuccess } from '@/store/actions/authActions';
import { refreshListHome } from '@/store/actions/homeActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getCurrentHomeSelect } from '@/store/selectors/homeSelectors';
import type { OtaState } from '@/store/slices/ota';
import type { Id } from '@/store/types';
import { homeStrings } from '@/strings';
import { ButtonOverlay, EditorScreen, FormRow, RowGroup, RowSwitch } from '@/ui';
import { common } from '@/ui/theme';

/**
 * Switches the automatic firmware updates of a home's hubs on and off. While they are off, shows whether there is new
 * firmware.
 */
export function SettingOta({ home_id: requestedHomeId }: { home_id: Id }) {
  const dispatch = useAppDispatch();
  const home = useAppSelector((state) => getCurrentHomeSelect(state, { home_id: requestedHomeId }));
  const home_id = home?.id ?? requestedHomeId;
  const isManual = home?.hc_auto_ota != null && Number(home.hc_auto_ota) === 0;
  const { firmware, isChecking, hasFailed, checkFirmware } = useNewestFirmware(home_id);

  const toggleAutoUpdate = async () => {
    await runWithLoading(() => connection.setAutoOta({ home_id, hc_auto_ota: isManual ? 1 : 0 }));
    if (!isManual) void checkFirmware();
    // Reloads the homes, because the switch shows the value that the cloud has stored.
    dispatch(refreshListHome(undefined));
  };

  const renderFirmware = () => {
    if (isChecking) return <ActivityIndicator size="large" color={palette.COLOR_INDICATOR} />;
    if (!firmware && hasFailed) {
      return (
        <View style={styles.failure}>
          <Text role="status" style={styles.upToDate}>
            {homeStrings.firmwareUnknown}
          </Text>
          <ButtonOverlay title={homeStrings.reTry} width={220} onPress={checkFirmware} />
        </View>
      );
    }
    if (!firmware) {
      return (
        <Text role="status" style={styles.upToDate}>
          {homeStrings.upToDate}
        </Text>
      );
    }
    return (
      <RowGroup>
        <FormRow
          leftTitle={homeStrings.firmwareHC}
          leftTitleStyle={styles.content}
          rightTitle={homeStrings.newUpdate}
          rightTitleColor={palette.COLOR_TEXT_DANGER}
          rightTitleStyle={styles.offer}
          onPress={() => navigation.open('updateFirmwareHC', { home_id })}
        />
      </RowGroup>
    );
  };

  return (
    <EditorScreen title={homeStrings.settingOTA} tabLabel={homeStrings.setting}>
      {home && (
        <RowGroup>
          <RowSwitch
            leftTitle={homeStrings.updateOta}
            leftTitleStyle={styles.content}
            rightTitleStyle={styles.content}
            rightTitle={isManual ? homeStrings.manual : homeStrings.auto}
            isCheck={!isManual}
            switchDisable
            switchOnPress={toggleAutoUpdate}
            onPress={toggleAutoUpdate}
          />
        </RowGroup>
      )}
      {isManual && renderFirmware()}
    </EditorScreen>
  );
}

function useNewestFirmware(home_id: Id) {
  const dispatch = useAppDispatch();
  const [firmware, setFirmware] = useState<OtaState['dataFW']>();
  const [isChecking, setIsChecking] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  const checkFirmware = useCallback(async () => {
    setIsChecking(true);
    const result = await connection.getLatestFirmwareVersion({ home_id }).catch(() => undefined);
    const hasResult = result !== undefined && isOk(result);
    if (hasResult) {
      dispatch(getLastFwHcSuccess(result.data));
      setFirmware(result.data?.id ? result.data : undefined);
    }
    setHasFailed(!hasResult);
    setIsChecking(false);
  }, [dispatch, home_id]);
  useEffect(() => {
    void checkFirmware();
  }, [checkFirmware]);
  return { firmware, isChecking, hasFailed, checkFirmware };
}

const palette = common();

const styles = StyleSheet.create({
  content: { fontSize: palette.FONT_SIZE_CONTENT },
  offer: { fontSize: palette.FONT_SIZE_SMALL, fontWeight: 'bold' },
  failure: { alignItems: 'center', gap: 16 },
  upToDate: { textAlign: 'center', fontSize: palette.FONT_SIZE_TITLE, color: palette.COLOR_TEXT_NORMAL },
});
