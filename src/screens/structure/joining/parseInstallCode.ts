/** Data that lets a Zigbee device join securely. The hub requires these field names. */
export interface InstallCode {
  deviceEui?: string;
  installCodeKey?: string;
  Manufacture?: string;
  Model?: string;
}

/**
 * Parses the QR code on a Zigbee device: `…$label:EUI$label:install code%M:manufacturer$label:model`. Returns undefined
 * for any other code.
 */
export function parseInstallCode(text: string): InstallCode | undefined {
  const [, eui, code, model] = text.split('$');
  if (model === undefined) return undefined;
  const [key, manufacturer] = code.split('%M:');
  return {
    deviceEui: getFieldValue(eui),
    installCodeKey: getFieldValue(key),
    Manufacture: manufacturer,
    Model: getFieldValue(model),
  };
}

const getFieldValue = (field: string): string | undefined => field.split(':')[1];
