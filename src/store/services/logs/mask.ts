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

/** A camera's user name, and the end of its address, which may contain another login. */
const CAMERA_SECRETS = new Set(['user', 'string']);

/** Actions whose whole payload is a secret. */
const SECRET_PAYLOADS = new Set(['REFRESH_TOKEN', 'SET_TOKEN']);

/** Returns a copy for logging, in which every secret at any depth is replaced by an empty string. */
export const maskSecrets = <T>(value: T): T => copy(value, '', false, []) as T;

/** Returns a copy without the fields that contain secrets, for receivers that must not even see that these exist. */
export const omitSecrets = <T>(value: T): T => copy(value, undefined, false, []) as T;

/**
 * `parents` detects circular references. One array is used for the whole copy, because messages with 1,000 devices are
 * copied here.
 */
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

/**
 * Whether data with this name contains camera logins: messages of the type "cameras", "config-cameras" actions and
 * `homeConfig.cameras`.
 */
const isCameras = (name: unknown): boolean =>
  typeof name === 'string' && (name === 'cameras' || name.endsWith('-cameras'));

/** Removes the login and the query from URLs. Some cameras have their login in the path, from "/user=" on. */
const withoutSecretParts = (text: string): string =>
  text.includes('://')
    ? text.replace(/:\/\/\S*@/g, '://').replace(/(:\/\/[^\s?]*?)(\?|\/user=)\S*/gi, '$1')
    : text;
