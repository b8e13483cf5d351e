/**
 * What native code accepts: types, such as `number`, or single values as JSON, such as `"back"`. Null stands for
 * anything.
 */
export type Accepted = string[] | null;

/** Patterns for type names in specs, Java, Kotlin and Swift, each with the matching JavaScript type. */
const TYPES: [RegExp, string][] = [
  [/^((Generic)?Object\b|ReadableMap\b|Map\b|\[String:)/, 'object'],
  [/^((Readable|Int|Float)?Array\b|List\b|\[)/, 'array'],
  [/^bool(ean)?\b/i, 'boolean'],
  [/^(number|double|float|cgfloat|int(32|eger)?|long)\b/i, 'number'],
  [/^string\b/i, 'string'],
  [/^(Function|Callback)\b/, 'function'],
];

const getType = (type: string) => TYPES.find(([name]) => name.test(type))?.[1];

export function toAccepted(type: string, isOptional = false, enumValues?: string[]): Accepted {
  const typeName = getType(type);
  const accepted = enumValues ?? (typeName ? [typeName] : []);
  if (!accepted.length) return null;
  return isOptional ? [...accepted, 'nothing'] : accepted;
}

/** Returns what each parameter accepts. Parameters are written like `String name` or `name: String?`. */
export const parseParameters = (parameters: string, packageText: string): Accepted[] =>
  parameters
    .split(/,(?![^<[(]*[>\])])/)
    .filter((parameter) => parameter.trim())
    .map((parameter) => {
      const [, type, questionMark] = parameter.match(/:\s*([^?]+)(\??)/) ?? [];
      if (type) return toAccepted(type, !!questionMark, findEnumValues(type.trim(), packageText));
      const javaType = parameter.match(/(\w+)\s+\w+\s*$/)?.[1] ?? '';
      // Java's objects may always be null.
      return toAccepted(javaType, /^[A-Z]/.test(javaType));
    });

/**
 * Returns the values of an enumeration, such as "front" for `FRONT("front")` in Kotlin or `case front` in Swift. Expo
 * refuses all other values.
 */
function findEnumValues(type: string, packageText: string): string[] | undefined {
  if (!/^\w+$/.test(type) || getType(type)) return undefined;
  const [, body] =
    packageText.match(new RegExp(`\\benum (?:class )?${type}\\b[^{]*\\bEnumerable\\s*{([^{}]*)`)) ?? [];
  const enumValues = body?.matchAll(/\bcase `?(\w+)`?(?: = ("[^"]*"|\d+))?|^\s*\w+\(("[^"]*"|\d+)\)/gm);
  return (
    enumValues && [...enumValues].map(([, name, swift, kotlin]) => swift ?? kotlin ?? JSON.stringify(name))
  );
}
