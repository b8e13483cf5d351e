import { useAppSelector } from '@/store/hooks';
import { getNameHC } from '@/store/services/hubName';
import { hcStrings } from '@/strings';
import { FormRow, RowGroup } from '@/ui';

/** Shows the name and the MAC address of the hub that is being set up. */
export function HubIdentity() {
  const mac = useAppSelector(({ hcConfig }) => hcConfig.infoCurrent?.mac);
  return (
    <>
      <RowGroup>
        <FormRow isLocked leftTitle={hcStrings.name} rightTitle={getNameHC(mac)} />
      </RowGroup>
      <RowGroup>
        <FormRow isLocked leftTitle="MAC" rightTitle={mac} />
      </RowGroup>
    </>
  );
}
