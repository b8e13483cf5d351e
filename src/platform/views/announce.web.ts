/** In browsers, screen readers announce alerts and the names of dialogs by themselves. */
export const announce = (_text: string): void => {};
