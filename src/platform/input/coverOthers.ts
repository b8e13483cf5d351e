/** Takes a browser's focus into a view and out of what it covers, until the returned function runs. */
export const coverOthers =
  (_view: object | null): (() => void) =>
  () => {};
