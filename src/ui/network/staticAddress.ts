import type { StaticIp } from '@/store/actions/hcConfigActions';
import { isValidIP } from '@/store/services/validators';
import { hcStrings } from '@/strings';

export type StaticAddress = Omit<StaticIp, 'netmask'>;

export const NETMASK = '255.255.255.0';

/** Why a hub can't take this address, or nothing. The fields are tested in the order in which they stand. */
export function faultOf({ gateway, dns, ip }: StaticAddress): string | undefined {
  const isAddress = (text: string) => !!text && isValidIP(text);
  if (!isAddress(gateway)) return hcStrings.errorGatewayValid;
  if (!isAddress(dns)) return hcStrings.errordnsValid;
  return isAddress(ip) ? undefined : hcStrings.erroripValid;
}
