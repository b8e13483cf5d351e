const TRAPS = ['__proto__', 'constructor', 'toString', 'valueOf'];

/**
 * Takes out of a parsed message what would stand in the place of something that every record has. Whoever compares such a
 * record, or makes a text or number of it, would fail. No peer has a field of these names.
 */
export function withoutTraps<Value>(message: Value): Value {
  if (typeof message !== 'object' || message === null) return message;
  for (const name of TRAPS) Reflect.deleteProperty(message, name);
  for (const part of Object.values(message)) withoutTraps(part);
  return message;
}
