const ROLES = ['checkbox', 'radio', 'switch', 'tab'];

// The toolkit lets the space bar press buttons only.
window.addEventListener('keydown', (event) => {
  const control = event.target as HTMLElement;
  if (event.key !== ' ' || event.repeat || !ROLES.includes(control.getAttribute('role') ?? '')) return;
  event.preventDefault();
  control.click();
});
