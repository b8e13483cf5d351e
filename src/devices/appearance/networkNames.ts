import { settingStrings } from '@/strings';
import { ownRow } from '../keyTable';

const TEXTS = { zigbee: 'zigbee', zwave: 'zwave', speaker: 'speaker', irwifi: 'deviceIr' } as const;

/** Returns the network's name for users, by the device's `brigde_key`. */
export function networkName(key = ''): string {
  const text = ownRow<(typeof TEXTS)[keyof typeof TEXTS]>(TEXTS, key);
  return text ? settingStrings[text] : key;
}
