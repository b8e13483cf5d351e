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
