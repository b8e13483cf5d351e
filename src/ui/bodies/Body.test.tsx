/*
 * Renders `Body` on a stub store and reads back the two things that make up the background: the
 * source given to `CachedImage` and the colours given to `LinearGradient`. The cases cover how the
 * stored brightness becomes a darkness, how props override the user's theme, and the gradient
 * without a picture.
 */
import { render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { LinearGradient } from 'expo-linear-gradient';
import type { Store } from 'redux';
import { CachedImage } from '@/platform/views/CachedImage';
import { BACKGROUND_PICTURES } from '@/store/packagedPictures';
import { Body, type BodyProps } from './Body';

type CustomTheme = { imageBackground?: string | number; brightness?: number | null };

/**
 * The state never changes, so `subscribe` can ignore its listener. `picture` is undefined if no
 * image is rendered, whereas a missing gradient makes the query throw.
 */
function renderBody(customTheme: CustomTheme, props?: BodyProps) {
  const state = { config: { customTheme } };
  const store = { getState: () => state, subscribe: () => () => {} } as unknown as Store;
  render(<Body {...props} />, withStore(store));
  const picture = screen.UNSAFE_queryByType(CachedImage)?.props.source;
  return { picture, colours: screen.UNSAFE_getByType(LinearGradient).props.colors };
}

// A stored value is a brightness and gets inverted: 60 becomes (100 - 60) / 100 = 0.4. Null falls
// back to a darkness of 60, so 0.6. The prop is already a darkness, and its 0 must win over the
// stored 30, which would give 0.7.
test.each<[string, CustomTheme, BodyProps | undefined, number]>([
  ['a stored brightness of 60', { brightness: 60 }, undefined, 0.4],
  ['a stored brightness of 0', { brightness: 0 }, undefined, 1],
  ['a missing stored brightness', { brightness: null }, undefined, 0.6],
  ['the prop `brightness`', { brightness: 30 }, { brightness: 0 }, 0],
])('the background picture has the right darkness for %s', (_, customTheme, props, alpha) => {
  const { picture, colours } = renderBody(
    { imageBackground: 'http://pictures/a.jpg', ...customTheme },
    props,
  );
  expect(picture).toEqual({ uri: 'http://pictures/a.jpg' });
  expect(colours[0]).toBe(`rgba(27, 27, 27, ${alpha})`);
});

test('the `imageBackground` prop overrides the stored background picture', () => {
  const [first, second] = BACKGROUND_PICTURES;
  const stored = renderBody({ imageBackground: first, brightness: 60 }).picture;
  const preview = renderBody({ imageBackground: first, brightness: 60 }, { imageBackground: second }).picture;
  expect(stored).toMatchObject({ testUri: expect.stringContaining('background_image_1.jpg') });
  expect(preview).toMatchObject({ testUri: expect.stringContaining('background_image_2.jpg') });
});

test("a screen without a background picture shows the theme's gradient", () => {
  // The stored brightness has no effect here, because it darkens only a picture.
  const { picture, colours } = renderBody({ brightness: 60 });
  expect(picture).toBeUndefined();
  expect(colours).toEqual(['#303133', '#000000', '#000000']);
});
