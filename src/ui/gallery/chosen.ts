const parameters = new URLSearchParams(globalThis.location?.search);

/** What the page's address asks for. */
export const chosen = {
  brand: parameters.get('brand') ?? 'tavin',
  theme: parameters.get('theme') ?? 'dark-theme',
  fontSize: parameters.get('font') ?? 'Normal',
  section: parameters.get('section') ?? '',
};
