const parameters = new URLSearchParams(globalThis.location?.search);

/** What the page's address asks for. */
export const chosen = {
  brand: parameters.get('brand') ?? 'tavin',
  theme: parameters.get('theme') ?? 'dark-theme',
  section: parameters.get('section') ?? '',
};
