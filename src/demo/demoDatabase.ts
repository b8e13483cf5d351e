import AsyncStorage from '@react-native-async-storage/async-storage';
import { decryptText, encryptText } from '@/platform/storage/encryption';
import type { HomeConfigState } from '@/store/slices/homeConfig';
import type { CameraRecord, DeviceStatus, HomeRecord } from '@/store/types';
import { copyObject } from './copyObject';
import { initStatusDevice } from './demoKinds';
import type { UserPlaylist } from './music/botMusic';
import { type DemoAccount, demoData } from './seed/demoData';

const KEY = 'DB_DEMO';

interface DemoHomeStatus {
  devices: Record<string, DeviceStatus>;
  rules: unknown[];
}

/** The data of the simulated cloud and its hubs. */
export interface DemoDatabase {
  homes: HomeRecord[];
  users: DemoAccount[];
  /** `home_config` and `home_status` use the home's id as the key. */
  home_config: Record<string, HomeConfigState>;
  home_status: Record<string, DemoHomeStatus>;
  myplaylistNCT: UserPlaylist[];
}

/**
 * A home's configuration in its stored form. The cameras are encrypted, because the user may add a real camera with its
 * password.
 */
type StoredConfig = Omit<HomeConfigState, 'cameras'> & { cameras: CameraRecord[] | string };

export const createDatabase = (): DemoDatabase =>
  copyObject({
    homes: demoData.listHomeDefault,
    users: demoData.userDefault,
    home_config: { [demoData.Util.homeid]: demoData.defaultHomeConfig },
    home_status: { [demoData.Util.homeid]: demoData.homeStatusDefault },
    myplaylistNCT: [],
  });

/**
 * Resolves to the stored database, with missing parts taken from `current` and all devices in their initial state.
 * Rejects if the stored database can't be read, because the next save would otherwise overwrite it.
 */
export async function readDatabase(current: DemoDatabase): Promise<DemoDatabase> {
  const text = await AsyncStorage.getItem(KEY);
  if (!text) return current;
  const database: DemoDatabase = { ...current, ...JSON.parse(text) };
  database.myplaylistNCT ??= [];
  database.home_config = await mapCameras(database.home_config, decryptCameras);
  database.home_status = { ...database.home_status };
  for (const { id } of database.homes) {
    const home = String(id);
    database.home_config[home] ??= copyObject(demoData.defaultHomeConfig);
    const devices = initStatusDevice(database.home_config[home].devices);
    database.home_status[home] = { devices, rules: [] };
  }
  return database;
}

export async function writeDatabase(database: DemoDatabase): Promise<void> {
  const home_config = await mapCameras(database.home_config, encryptCameras);
  await AsyncStorage.setItem(KEY, JSON.stringify({ ...database, home_config }));
}

async function mapCameras<Cameras>(
  configs: Record<string, HomeConfigState | StoredConfig>,
  convert: (cameras: StoredConfig['cameras']) => Promise<Cameras>,
) {
  const converted = Object.entries(configs).map(async ([home, config]) => [
    home,
    { ...config, cameras: await convert(config.cameras) },
  ]);
  return Object.fromEntries(await Promise.all(converted));
}

const encryptCameras = (cameras: StoredConfig['cameras']) => encryptText(JSON.stringify(cameras));

/**
 * Decrypts the cameras of a home. Returns the default cameras if that fails, which happens when they were stored on
 * another phone or before the app was reinstalled.
 */
async function decryptCameras(cameras: StoredConfig['cameras']): Promise<CameraRecord[]> {
  if (typeof cameras !== 'string') return cameras;
  const text = await decryptText(cameras);
  return text ? JSON.parse(text) : copyObject(demoData.camerasDefault);
}
