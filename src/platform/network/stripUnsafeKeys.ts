const UNSAFE_KEYS = ['__proto__', 'constructor', 'toString', 'valueOf'];

/**
 * Removes fields from a parsed message that would replace built-in members such as `toString`. Otherwise, comparing the
 * object or converting it to a string or number would throw. Neither the cloud nor a hub uses these names.
 */
export function stripUnsafeKeys<Value>(message: Value): Value {
  if (typeof message !== 'object' || message === null) return message;
  for (const name of UNSAFE_KEYS) Reflect.deleteProperty(message, name);
  for (const part of Object.values(message)) stripUnsafeKeys(part);
  return message;
}
