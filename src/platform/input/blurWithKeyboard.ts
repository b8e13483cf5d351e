/**
 * Makes the focused text field lose the focus when the keyboard closes. Fields that save on blur call this on focus.
 * Only Android needs it, because its back button closes the keyboard but leaves the focus in the field.
 */
export function blurWithKeyboard(): void {}
