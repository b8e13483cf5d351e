/** Keeps the keyboard from pressing what a veil covers, until the returned function runs. Only browsers need it. */
export const holdKeys = (): (() => void) => () => {};
