const parameters = new URLSearchParams(globalThis.location?.search);

/** The options in the page's URL. */
export const galleryOptions = {
  brand: parameters.get('brand') ?? 'tavin',
  theme: parameters.get('theme') ?? 'dark-theme',
  fontSize: parameters.get('font') ?? 'Normal',
  section: parameters.get('section') ?? '',
};
