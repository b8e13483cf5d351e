/**
 * The numbers under which stored records name pictures that ship with the app. They keep their meaning in every
 * build, and lie far above the bundler's own numbers for pictures, which don't.
 */
export const LOGO_PICTURE = 1_000_000;
export const BACKGROUND_PICTURES = Array.from({ length: 11 }, (_, index) => LOGO_PICTURE + 1 + index);
