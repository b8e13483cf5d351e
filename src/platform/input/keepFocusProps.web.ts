const TAKES_FOCUS = 'input, textarea, button, a, [tabindex]';

export const keepFocusProps = {
  onMouseDown(event: MouseEvent) {
    const control = (event.target as Element).closest(TAKES_FOCUS);
    const isInside = control && (event.currentTarget as Element).contains(control);
    if (!isInside) event.preventDefault();
  },
};
