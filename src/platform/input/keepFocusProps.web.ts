const FOCUSABLE = 'input, textarea, button, a, [tabindex]';

export const keepFocusProps = {
  onMouseDown(event: MouseEvent) {
    const control = (event.target as Element).closest(FOCUSABLE);
    const isInside = control && (event.currentTarget as Element).contains(control);
    if (!isInside) event.preventDefault();
  },
};
