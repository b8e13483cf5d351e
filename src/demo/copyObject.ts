/**
 * Makes a deep copy through JSON, as sending a request or a response does. Returns an empty array for a missing value.
 */
export const copyObject = <T>(value: T): T => JSON.parse(JSON.stringify(value || []));
