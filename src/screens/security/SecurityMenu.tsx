import { navigation } from '@/handles/navigation';
import { useAppSelector } from '@/store/hooks';
import { getPinCode } from '@/store/selectors/homeConfigSelectors';
import { isAdminSelector } from '@/store/selectors/memberSelectors';
import { commonStrings } from '@/strings';
import { EditorScreen, FormRow, RowGroup } from '@/ui';

/** Menu for the home's PIN and everything that it protects. */
export function SecurityMenu(_props: { fromScreen?: string }) {
  // Only the administrator can change the PIN. The cloud finds it by account, not by home, so other members would
  // change the PIN of their own home.
  const isAdmin = useAppSelector(isAdminSelector);
  const hasPin = useAppSelector((state) => !!getPinCode(state));
  return (
    <EditorScreen title={commonStrings.securityDevices} tabLabel={commonStrings.setting}>
      <RowGroup>
        {isAdmin && (
          <FormRow
            leftTitle={hasPin ? commonStrings.changePinCode : commonStrings.createPinCode}
            onPress={() => navigation.open(hasPin ? 'changePinCode' : 'createPinCode')}
          />
        )}
        <FormRow
          leftTitle={commonStrings.deviceSecuritySetting}
          onPress={() => navigation.open('listDeviceSecurity')}
        />
        <FormRow
          leftTitle={commonStrings.protectedDevices}
          onPress={() => navigation.open('listProtectedDevices')}
        />
      </RowGroup>
    </EditorScreen>
  );
}
