/**
 * Makes a deep copy in JSON form, like data that was sent over the network. Returns an empty array for a missing value.
 */
export const copyObject = <T>(value: T): T => JSON.parse(JSON.stringify(value || []));
