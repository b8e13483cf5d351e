import { navigation } from '@/handles/navigation';
import { useCanEdit } from '@/store/hooks';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { EditorScreen, FormRow, RowBlock } from '@/ui';

export function LockSetting({ device }: { device: DeviceRecord }) {
  // Whoever reads or sets a code can open the door for longer than they are a member.
  const canEdit = useCanEdit();
  return (
    <EditorScreen title={deviceStrings.setting} tabLabel={deviceStrings.infomation}>
      <RowBlock>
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
      </RowBlock>
    </EditorScreen>
  );
}
