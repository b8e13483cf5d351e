import type { StaticIp } from '@/store/actions/hcConfigActions';
import { isValidIP } from '@/store/services/validators';
import { hcStrings } from '@/strings';

export type StaticAddress = Omit<StaticIp, 'netmask'>;

export const NETMASK = '255.255.255.0';

/** Returns the error message for the first invalid field, in the order of the form, or undefined if all are valid. */
export function findAddressError({ gateway, dns, ip }: StaticAddress): string | undefined {
  const isAddress = (text: string) => !!text && isValidIP(text);
  if (!isAddress(gateway)) return hcStrings.errorGatewayValid;
  if (!isAddress(dns)) return hcStrings.errordnsValid;
  return isAddress(ip) ? undefined : hcStrings.erroripValid;
}
