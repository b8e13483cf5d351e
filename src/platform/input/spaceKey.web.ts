const ROLES = ['checkbox', 'radio', 'switch', 'tab'];

// React Native's web version handles the space bar only for buttons.
window.addEventListener('keydown', (event) => {
  const control = event.target as HTMLElement;
  if (event.key !== ' ' || event.repeat || !ROLES.includes(control.getAttribute('role') ?? '')) return;
  event.preventDefault();
  control.click();
});
