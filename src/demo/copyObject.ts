/** A deep copy by way of JSON, as a request or an answer would be. Of nothing it makes an empty list. */
export const copyObject = <T>(value: T): T => JSON.parse(JSON.stringify(value || []));
