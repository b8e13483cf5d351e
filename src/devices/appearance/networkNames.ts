import { settingStrings } from '@/strings';
import { getOwnValue } from '../keyTable';

const TEXTS = { zigbee: 'zigbee', zwave: 'zwave', speaker: 'speaker', irwifi: 'deviceIr' } as const;

/** Returns a network's displayed name, such as "Z-Wave", by its `brigde_key`. */
export function getNetworkName(key = ''): string {
  const text = getOwnValue<(typeof TEXTS)[keyof typeof TEXTS]>(TEXTS, key);
  return text ? settingStrings[text] : key;
}
