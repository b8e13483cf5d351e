import { navigation } from '@/handles/navigation';
import { useCanEdit } from '@/store/hooks';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { EditorScreen, FormRow, RowGroup } from '@/ui';

export function LockSetting({ device }: { device: DeviceRecord }) {
  // A code still opens the door after its user has left the home, so only members who may edit can read or set codes.
  const canEdit = useCanEdit();
  return (
    <EditorScreen title={deviceStrings.setting} tabLabel={deviceStrings.infomation}>
      <RowGroup>
        {canEdit && (
          <FormRow
            leftTitle={deviceStrings.userCode}
            onPress={() => navigation.open('lockUser', { device })}
          />
        )}
        <FormRow
          leftTitle={deviceStrings.securityDevice}
          onPress={() => navigation.open('securityDevices')}
        />
      </RowGroup>
    </EditorScreen>
  );
}
