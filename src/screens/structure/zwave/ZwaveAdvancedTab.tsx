/*
 * Offers three rows for a Z-Wave device: two open further screens, and one sends a request
 * straight away. The parameters row is disabled unless the device information says that
 * configuration is supported, and it asks for confirmation before its screen opens. The network
 * row needs no further input, since everything it sends is read from the device record.
 */
import { connection } from '@/connection';
import { confirm, runWithLoading } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { FormRow, RowGroup } from '@/ui';
import { TabPage } from '../devices/TabPage';

/**
 * Settings that only Z-Wave devices have: parameters, routes through the mesh, and devices that they control directly.
 */
export function ZwaveAdvancedTab({ device, tabLabel }: { device: DeviceRecord; tabLabel: string }) {
  const openParameters = () =>
    confirm({
      title: deviceStrings.warning,
      message: deviceStrings.warningConfigAddParameter,
      confirmText: deviceStrings.continue,
      onConfirm: () => navigation.open('deviceConfiguraParameter', { device }),
    });
  // The hub address and key fall back to empty texts when the record lacks them. `void` marks that
  // nothing here waits for the outcome.
  const updateNetwork = () => {
    const { machc = '', brigde_key = '', hash } = device;
    void runWithLoading(() => connection.meshNetworkReconfiguration(machc, brigde_key, hash));
  };
  return (
    <TabPage tabLabel={tabLabel}>
      <RowGroup>
        <FormRow
          leftTitle={deviceStrings.configuaration}
          disable={!device.deviceInfo?.supportConf}
          disableOpacity={0.4}
          onPress={openParameters}
        />
        <FormRow leftTitle={deviceStrings.titleMeshNetworkReconfig} onPress={updateNetwork} />
        <FormRow
          leftTitle={deviceStrings.association}
          onPress={() => navigation.open('deviceAssociantion', { device })}
        />
      </RowGroup>
    </TabPage>
  );
}
