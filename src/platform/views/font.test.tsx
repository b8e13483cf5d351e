import { render, screen } from '@testing-library/react-native';
import { Animated, StyleSheet, Text } from 'react-native';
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
  expect(style('Ổ cắm')).toMatchObject({ paddingTop: 7, marginTop: -7 });
  expect(style('TẮT')).toMatchObject({ paddingTop: 11, marginTop: 1 });
  expect(style('fixed height')).not.toHaveProperty('paddingTop');
});
