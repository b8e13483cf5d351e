import { navigation } from '@/handles/navigation';
import { useAppSelector } from '@/store/hooks';
import { getPinCode } from '@/store/selectors/homeConfigSelectors';
import { commonStrings } from '@/strings';
import { EditorScreen, FormRow, RowBlock } from '@/ui';

/** The home's PIN, and what it guards. */
export function SecurityMenu(_props: { fromScreen?: string }) {
  useAppSelector(({ config }) => config.language);
  const hasPin = useAppSelector((state) => !!getPinCode(state));
  return (
    <EditorScreen title={commonStrings.securityDevices} tabLabel={commonStrings.setting}>
      <RowBlock>
        {hasPin ? (
          <FormRow leftTitle={commonStrings.changePinCode} onPress={() => navigation.open('changePinCode')} />
        ) : (
          <FormRow leftTitle={commonStrings.createPinCode} onPress={() => navigation.open('createPinCode')} />
        )}
        <FormRow
          leftTitle={commonStrings.deviceSecuritySetting}
          onPress={() => navigation.open('listDeviceSecurity')}
        />
        <FormRow
          leftTitle={commonStrings.protectedDevices}
          onPress={() => navigation.open('listProtectedDevices')}
        />
      </RowBlock>
    </EditorScreen>
  );
}
