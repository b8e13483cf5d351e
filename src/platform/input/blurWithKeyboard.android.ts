import { Keyboard, TextInput } from 'react-native';

/** The keyboard closes for a moment while the user changes to another one, for example for voice input. */
const KEYBOARD_CHANGE_MS = 1000;

let field: ReturnType<typeof TextInput.State.currentlyFocusedInput> | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

export function blurWithKeyboard(): void {
  // The keyboard is about to open for this field.
  clearTimeout(timer);
  field = TextInput.State.currentlyFocusedInput();
}

Keyboard.addListener('keyboardDidHide', () => {
  clearTimeout(timer);
  timer = setTimeout(() => {
    const isFocused = !!field && field === TextInput.State.currentlyFocusedInput();
    if (isFocused && !Keyboard.isVisible()) Keyboard.dismiss();
  }, KEYBOARD_CHANGE_MS);
});
