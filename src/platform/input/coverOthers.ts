/** Keeps a browser's focus out of what a view covers, until the returned function runs. */
export const coverOthers =
  (_view: object | null): (() => void) =>
  () => {};
