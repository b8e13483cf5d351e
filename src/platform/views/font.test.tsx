import { render, screen } from '@testing-library/react-native';
import { Animated, PixelRatio, StyleSheet, Text } from 'react-native';
import { setFont } from './font';

test("every text uses the app's font, unless its style sets another font", () => {
  setFont('Quicksand');
  render(
    <>
      <Text style={{ fontWeight: 'bold' }}>plain</Text>
      <Text style={{ fontFamily: 'icons' }}>icon</Text>
      <Animated.Text>moving</Animated.Text>
    </>,
  );
  const style = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);
  expect(style('plain')).toMatchObject({ fontFamily: 'Quicksand', fontWeight: 'bold' });
  expect(style('moving')).toMatchObject({ fontFamily: 'Quicksand' });
  expect(style('icon')).toMatchObject({ fontFamily: 'icons' });
});

test('texts have room above for the marks of Vietnamese capitals, without taking up more space', () => {
  setFont('Quicksand');
  render(
    <>
      <Text style={{ fontSize: 20 }}>Ổ cắm</Text>
      <Text style={{ fontSize: 20, paddingVertical: 4, marginTop: 8 }}>TẮT</Text>
      <Text style={{ fontSize: 20, height: 24 }}>fixed height</Text>
    </>,
  );
  const style = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);
  expect(style('Ổ cắm')).toMatchObject({
    paddingTop: expect.closeTo(7, 5),
    marginTop: expect.closeTo(-7, 5),
  });
  expect(style('TẮT')).toMatchObject({ paddingTop: expect.closeTo(11, 5), marginTop: expect.closeTo(1, 5) });
  expect(style('fixed height')).not.toHaveProperty('paddingTop');
});

test('the room above a text has the same number of pixels in its padding and in its margin', () => {
  const density = 2.75;
  jest.spyOn(PixelRatio, 'get').mockReturnValue(density);
  setFont('Quicksand');
  render(<Text>Ổ cắm</Text>);
  const { paddingTop, marginTop } = StyleSheet.flatten(screen.getByText('Ổ cắm').props.style);
  // As on Android, which stores sizes as 32-bit numbers.
  const toPixels = (size: unknown) => Math.fround(Math.fround(Number(size)) * density);
  expect(Math.floor(toPixels(paddingTop))).toBe(-Math.round(toPixels(marginTop)));
});
