import { StyleSheet, Text } from 'react-native';
import { connection } from '@/connection';
import { hasSucceeded, runWithLoading } from '@/handles/feedback';
import { useAppSelector } from '@/store/hooks';
import type { Id } from '@/store/types';
import { homeStrings } from '@/strings';
import { FormRow, RowGroup } from '@/ui';
import { common } from '@/ui/theme';
import { FooterButtonPage } from '../FooterButtonPage';

/** Updates a home's hubs to the newest firmware. */
export function UpdateFirmware({ home_id }: { home_id: Id }) {
  const firmware = useAppSelector(({ ota }) => ota.dataFW);
  const firmware_id = firmware?.id;
  const update = () =>
    firmware_id !== undefined &&
    runWithLoading(() => connection.forceUpdateOTA({ home_id, firmware_id }), {
      done: homeStrings.titleSendForceOtaSuccess,
      failed: homeStrings.titleForceOtaFailed,
      isDone: hasSucceeded,
    });

  return (
    <FooterButtonPage
      title={homeStrings.updateFirmware}
      button={homeStrings.updateFirmware}
      isDisabled={firmware_id === undefined}
      onPress={update}
    >
      <RowGroup>
        <FormRow isLocked leftTitle={homeStrings.fwName} rightTitle={firmware?.name} />
      </RowGroup>
      <Text style={styles.description}>{firmware?.description}</Text>
    </FooterButtonPage>
  );
}

const palette = common();

const styles = StyleSheet.create({
  description: { fontSize: palette.FONT_SIZE_CONTENT, color: palette.COLOR_TEXT_NORMAL },
});
