import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { PressArea } from '../press/PressArea';
import { Carousel } from './Carousel';

test.each([
  [1, ['1']],
  [2, ['1', '2']],
  [3, ['3', '1', '2']],
  [4, ['4', '1', '2', '3']],
  [6, ['5', '6', '1', '2', '3']],
])('in a carousel of %i, screen readers find no slide twice', (count, found) => {
  render(
    <Carousel
      count={count}
      width={390}
      itemWidth={300}
      itemHeight={200}
      renderItem={(index) => (
        <PressArea>
          <Text>{index + 1}</Text>
        </PressArea>
      )}
    />,
  );
  const slides = screen.getAllByText(/./, { includeHiddenElements: false });
  expect(slides.map(({ props }) => String(props.children))).toEqual(found);
});
