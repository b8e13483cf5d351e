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

/** Secret fields of a camera. `string` is the end of the camera's URL, which may contain a password. */
const CAMERA_SECRETS = new Set(['user', 'string']);

/** Actions whose whole payload is a secret. */
const SECRET_PAYLOADS = new Set(['REFRESH_TOKEN', 'SET_TOKEN']);

/** Returns a copy for logging, in which every secret at any depth is replaced by an empty string. */
export const maskSecrets = <T>(value: T): T => copyWithoutSecrets(value, '', false, []) as T;

/** Returns a copy without the fields that contain secrets, for receivers that must not even see that these exist. */
export const omitSecrets = <T>(value: T): T => copyWithoutSecrets(value, undefined, false, []) as T;

/**
 * `parents` contains the objects around `value`, to detect circular references. All calls share one array, because
 * copying it for each object would be slow in messages with 1,000 devices.
 */
function copyWithoutSecrets(
  value: unknown,
  replacement: '' | undefined,
  isInCameras: boolean,
  parents: unknown[],
): unknown {
  if (typeof value === 'string') return withoutSecretParts(value);
  if (typeof value !== 'object' || value === null) return value;
  if (parents.includes(value)) return undefined;
  const prototype = Object.getPrototypeOf(value);
  const isRecord = prototype === Object.prototype || prototype === null;
  if (!isRecord && !Array.isArray(value)) return String(value);
  parents.push(value);
  const result = Array.isArray(value)
    ? value.map((item) => copyWithoutSecrets(item, replacement, isInCameras, parents))
    : copyRecord(value as Record<string, unknown>, replacement, isInCameras, parents);
  parents.pop();
  return result;
}

function copyRecord(
  record: Record<string, unknown>,
  replacement: '' | undefined,
  isInCameras: boolean,
  parents: unknown[],
): unknown {
  const isInCameraData = isInCameras || isCameras(record.type);
  const result: Record<string, unknown> = {};
  for (const name of Object.keys(record)) {
    const isSecret =
      SECRETS.has(name) ||
      (isInCameraData && CAMERA_SECRETS.has(name)) ||
      (name === 'payload' && SECRET_PAYLOADS.has(record.type as string));
    if (!isSecret)
      result[name] = copyWithoutSecrets(
        record[name],
        replacement,
        isInCameraData || isCameras(name),
        parents,
      );
    else if (replacement !== undefined) result[name] = replacement;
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
