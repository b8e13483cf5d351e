import { keyValueStore } from '@/platform/storage/keyValueStore';
import { updates } from '@/platform/updates';
import { DISPLAY_SETTING } from '@/store/displaySizes';
import { launchSettings, type ServerType } from '@/store/launchSettings';
import { setTypeDisplay } from '@/ui/theme/fontSizeBase';

const SERVER_TYPES: (string | null)[] = ['develop', 'staging', 'product'];

/** Sets the values that other modules read while they load, such as the server and the font size. */
export async function prepareLaunch(): Promise<void> {
  const user = updates.takeUser().catch(() => null);
  const [serverType, storedDisplayType] = await keyValueStore
    .getMany(['APP_MODE', 'type_display'])
    .catch(() => [null, null]);
  launchSettings.user = await user;
  launchSettings.isAllowChangeSever = true;
  launchSettings.typeServer = SERVER_TYPES.includes(serverType) ? (serverType as ServerType) : 'product';
  try {
    const displayType = JSON.parse(storedDisplayType ?? 'null');
    if (DISPLAY_SETTING.some(({ key }) => key === displayType?.fontSizeType)) setTypeDisplay(displayType);
  } catch {}
}
