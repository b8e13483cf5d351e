import { overlays } from '@/handles/overlays';
import { IrLearnPopupContent } from './IrLearnPopupContent';

interface PopupOptions {
  title: string;
  content: string;
  buttonText: string;
  /** Called after a press of the button has closed the popup. */
  onPressButton: () => void;
}

/**
 * Shows a popup while the hub learns or deletes a key. Returns a function that closes it, unless something else, such
 * as the PIN prompt, has replaced it.
 */
export function showHubBusyPopup({ buttonText, onPressButton, ...texts }: PopupOptions): () => void {
  let isShown = true;
  overlays.LearnIr?.alert({
    title: texts.title,
    renderContent: () => (
      <IrLearnPopupContent
        {...texts}
        onUnmount={() => {
          isShown = false;
        }}
      />
    ),
    leftButton: { text: buttonText, onPress: onPressButton },
  });
  return () => {
    if (isShown) overlays.LearnIr?.close();
  };
}
