/**
 * Ids by which stored records refer to pictures that ship with the app. Unlike the bundler's own ids for pictures, they
 * are the same in every build. They are much higher, so that the two can't clash.
 */
export const LOGO_PICTURE = 1_000_000;
export const BACKGROUND_PICTURES = Array.from({ length: 11 }, (_, index) => LOGO_PICTURE + 1 + index);
