import { overlays } from '@/handles/overlays';
import { IrLearnPopupContent } from './IrLearnPopupContent';

interface PopupOptions {
  title: string;
  content: string;
  buttonText: string;
  /** The popup has closed by then. */
  onPressButton: () => void;
}

/**
 * Shows that the hub is busy with a key. Returns what closes the popup again, unless something else has taken its
 * place: an alarm must stay.
 */
export function showWait({ buttonText, onPressButton, ...texts }: PopupOptions): () => void {
  let isOwn = true;
  overlays.LearnIr?.alert({
    title: texts.title,
    renderContent: () => (
      <IrLearnPopupContent
        {...texts}
        onGone={() => {
          isOwn = false;
        }}
      />
    ),
    leftButton: { text: buttonText, onPress: onPressButton },
  });
  return () => {
    if (isOwn) overlays.LearnIr?.close();
  };
}
