const ROLES = ['checkbox', 'radio', 'switch', 'tab'];

// Presses the focused control on the space bar. React Native's web version does so only for buttons.
window.addEventListener('keydown', (event) => {
  const control = event.target as HTMLElement;
  if (event.key !== ' ' || event.repeat || !ROLES.includes(control.getAttribute('role') ?? '')) return;
  event.preventDefault();
  control.click();
});
