import { StyleSheet, Text } from 'react-native';
import { connection } from '@/connection';
import { hasSucceeded, runUnderVeil } from '@/handles/feedback';
import { useAppSelector } from '@/store/hooks';
import type { Id } from '@/store/types';
import { homeStrings } from '@/strings';
import { FormRow, RowBlock } from '@/ui';
import { common } from '@/ui/theme';
import { FooterPage } from '../FooterPage';

/** Updates a home's hubs to the newest firmware. */
export function UpdateFirmware({ home_id }: { home_id: Id }) {
  const firmware = useAppSelector(({ ota }) => ota.dataFW);
  const firmware_id = firmware?.id;
  const update = () =>
    firmware_id !== undefined &&
    runUnderVeil(() => connection.forceUpdateOTA({ home_id, firmware_id }), {
      done: homeStrings.titleSendForceOtaSuccess,
      failed: homeStrings.titleForceOtaFailed,
      isDone: hasSucceeded,
    });

  return (
    <FooterPage
      title={homeStrings.updateFirmware}
      button={homeStrings.updateFirmware}
      isDisabled={firmware_id === undefined}
      onPress={update}
    >
      <RowBlock>
        <FormRow isLocked leftTitle={homeStrings.fwName} rightTitle={firmware?.name} />
      </RowBlock>
      <Text style={styles.description}>{firmware?.description}</Text>
    </FooterPage>
  );
}

const palette = common();

const styles = StyleSheet.create({
  description: { fontSize: palette.FONT_SIZE_CONTENT, color: palette.COLOR_TEXT_NORMAL },
});
