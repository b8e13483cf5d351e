/** The short display name of a hub, for example "HC_DF.D6". */
export function getNameHC(mac?: string | null): string {
  for (const separator of [':', '-']) {
    const parts = (mac ?? '').toUpperCase().split(separator);
    if (parts.length > 2) return `HC_${parts.at(-2)}.${parts.at(-1)}`;
  }
  return 'UNKNOWN';
}
