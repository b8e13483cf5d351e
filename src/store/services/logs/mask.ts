const SECRETS = new Set([
  'password',
  'password_old',
  'password_new',
  'password_retype',
  'password_confirm',
  'pass',
  'psk',
  'pin',
  'pinCode',
  'pin_code',
  'new_pin_code',
  'old_pin_code',
  'verify_code',
  'dskKey',
  'token',
  'token_key',
  'access_token',
  'auth_key',
  'local_secret',
  'wifi_config_code',
  'network_session_config',
  'headers',
]);

/** The login, and the end of the address, which may hold another. */
const CAMERA_SECRETS = new Set(['user', 'string']);

/** Actions whose payload is a secret by itself. */
const SECRET_PAYLOADS = new Set(['REFRESH_TOKEN', 'SET_TOKEN']);

/** A copy for a log line: every secret in it, however deep, is an empty text. */
export const maskSecrets = <T>(value: T): T => copy(value, '', false, []) as T;

/** A copy for a peer or a screen that may not even see that there is a secret: the members are left out. */
export const omitSecrets = <T>(value: T): T => copy(value, undefined, false, []) as T;

/** `parents` is one list for the whole copy: messages of 1,000 devices come through here. */
function copy(value: unknown, instead: '' | undefined, inCameras: boolean, parents: unknown[]): unknown {
  if (typeof value === 'string') return withoutSecretParts(value);
  if (typeof value !== 'object' || value === null) return value;
  if (parents.includes(value)) return undefined;
  const prototype = Object.getPrototypeOf(value);
  const isRecord = prototype === Object.prototype || prototype === null;
  if (!isRecord && !Array.isArray(value)) return String(value);
  parents.push(value);
  const result = Array.isArray(value)
    ? value.map((item) => copy(item, instead, inCameras, parents))
    : copyRecord(value as Record<string, unknown>, instead, inCameras, parents);
  parents.pop();
  return result;
}

function copyRecord(
  record: Record<string, unknown>,
  instead: '' | undefined,
  inCameras: boolean,
  parents: unknown[],
): unknown {
  const isOfCameras = inCameras || isCameras(record.type);
  const result: Record<string, unknown> = {};
  for (const name of Object.keys(record)) {
    const isSecret =
      SECRETS.has(name) ||
      (isOfCameras && CAMERA_SECRETS.has(name)) ||
      (name === 'payload' && SECRET_PAYLOADS.has(record.type as string));
    if (!isSecret) result[name] = copy(record[name], instead, isOfCameras || isCameras(name), parents);
    else if (instead !== undefined) result[name] = instead;
  }
  return result;
}

/** Camera logins stand in messages of the type "cameras", in "config-cameras" actions and in `homeConfig.cameras`. */
const isCameras = (name: unknown): boolean =>
  typeof name === 'string' && (name === 'cameras' || name.endsWith('-cameras'));

/** Leaves of an address what comes before its query, without the login. Some cameras have theirs in the path. */
const withoutSecretParts = (text: string): string =>
  text.includes('://')
    ? text.replace(/:\/\/\S*@/g, '://').replace(/(:\/\/[^\s?]*?)(\?|\/user=)\S*/gi, '$1')
    : text;
