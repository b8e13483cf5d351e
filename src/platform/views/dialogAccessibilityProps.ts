/**
 * Props for a view that serves as a dialog and covers its siblings. On iPhones, `aria-modal` alone has no effect there.
 */
export const dialogAccessibilityProps = {
  role: 'dialog',
  'aria-modal': true,
  accessibilityViewIsModal: true,
} as const;
