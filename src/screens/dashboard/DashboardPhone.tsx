import { tileColumns, tileWidth } from '@/cards/tile/TileGrid';
import { navigation } from '@/handles/navigation';
import { SPACE_MARGIN_DEVICE, tabbarHeightContain } from '@/ui/layout';
import { DashboardLayout } from './DashboardLayout';

export const DashboardPhone = () => (
  <DashboardLayout
    columns={tileColumns}
    tileWidth={tileWidth}
    gap={SPACE_MARGIN_DEVICE}
    footerHeight={tabbarHeightContain + 22}
    snapToInterval={60}
    onPressSecurity={() => navigation.open('security')}
    onAddScene={() => navigation.open('selectShortcutScene')}
    onAddDevice={() => navigation.open('selectShortcutDevices')}
  />
);
