import type { SystemAlert } from './systemAlert.types';

export const showSystemAlert: SystemAlert = (title, message, buttons) => {
  const dialog = document.createElement('dialog');
  dialog.setAttribute('aria-label', title);
  dialog.style.cssText =
    'max-width:300px;border:0;border-radius:12px;padding:20px;font:16px/1.4 Quicksand,sans-serif;white-space:pre-line';
  const heading = Object.assign(document.createElement('strong'), { textContent: title });
  const text = Object.assign(document.createElement('p'), { textContent: message });
  const row = document.createElement('div');
  row.style.cssText = 'display:flex;justify-content:flex-end;gap:8px';
  row.append(
    ...buttons.map(({ text: textContent, onPress }) => {
      const button = Object.assign(document.createElement('button'), { textContent });
      button.style.cssText = 'border:0;background:none;padding:12px;font:inherit;font-weight:600;color:blue';
      button.onclick = () => {
        dialog.close();
        onPress?.();
      };
      return button;
    }),
  );
  dialog.append(heading, text, row);
  dialog.onclose = () => dialog.remove();
  document.body.append(dialog);
  dialog.showModal();
};
