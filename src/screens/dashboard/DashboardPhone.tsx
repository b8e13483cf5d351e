import { navigation } from '@/handles/navigation';
import { SPACE_MARGIN_DEVICE, tabbarHeightContain } from '@/ui/layout';
import { windowSize } from '@/ui/screenSize';
import { DashboardLayout } from './DashboardLayout';

const COLUMNS = 3;
const tileWidth = (windowSize.width - 32 - 2 * SPACE_MARGIN_DEVICE) / COLUMNS;

export const DashboardPhone = () => (
  <DashboardLayout
    columns={COLUMNS}
    tileWidth={tileWidth}
    gap={SPACE_MARGIN_DEVICE}
    footerHeight={tabbarHeightContain + 22}
    snapToInterval={60}
    onPressSecurity={() => navigation.open('security')}
    onAddScene={() => navigation.open('selectShortcutScene')}
    onAddDevice={() => navigation.open('selectShortcutDevices')}
  />
);
