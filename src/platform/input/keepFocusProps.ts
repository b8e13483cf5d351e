/**
 * Props for a view around a text field. In browsers, they keep the focus in the field when the user presses beside it.
 */
export const keepFocusProps = {};
