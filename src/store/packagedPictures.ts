/**
 * Ids by which stored records refer to pictures that ship with the app. Unlike the bundler's ids for pictures, they are
 * the same in every build. They start at 1,000,000, so that they differ from the bundler's ids, which are low numbers.
 */
export const LOGO_PICTURE = 1_000_000;
export const BACKGROUND_PICTURES = Array.from({ length: 11 }, (_, index) => LOGO_PICTURE + 1 + index);
