/**
 * Props for a view that serves as a dialog and covers its siblings. iPhones ignore `aria-modal` on such a view, so they
 * need `accessibilityViewIsModal`.
 */
export const dialogAccessibilityProps = {
  role: 'dialog',
  'aria-modal': true,
  accessibilityViewIsModal: true,
} as const;
