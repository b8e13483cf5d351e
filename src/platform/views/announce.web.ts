/** A browser says by itself what appears with the role of an alert, and the name of a dialog. */
export const announce = (_text: string): void => {};
