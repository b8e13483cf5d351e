import { navigation } from '@/handles/navigation';
import { useAppSelector } from '@/store/hooks';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { EditorScreen, FormRow, RowBlock } from '@/ui';

export function LockSetting({ device }: { device: DeviceRecord }) {
  useAppSelector(({ config }) => config.language);
  return (
    <EditorScreen title={deviceStrings.setting} tabLabel={deviceStrings.infomation}>
      <RowBlock>
        <FormRow leftTitle={deviceStrings.userCode} onPress={() => navigation.open('lockUser', { device })} />
        <FormRow
          leftTitle={deviceStrings.securityDevice}
          onPress={() => navigation.open('securityDevices')}
        />
      </RowBlock>
    </EditorScreen>
  );
}
