/** For a dialog in a view among others, which it covers. On an iPhone `aria-modal` alone does nothing there. */
export const dialogView = { role: 'dialog', 'aria-modal': true, accessibilityViewIsModal: true } as const;
