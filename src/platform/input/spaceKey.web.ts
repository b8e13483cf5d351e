const ROLES = ['checkbox', 'radio', 'switch', 'tab'];

// Makes the space bar press the focused control. React Native's web version does so only for buttons.
window.addEventListener('keydown', (event) => {
  const control = event.target as HTMLElement;
  if (event.key !== ' ' || event.repeat || !ROLES.includes(control.getAttribute('role') ?? '')) return;
  event.preventDefault();
  control.click();
});
