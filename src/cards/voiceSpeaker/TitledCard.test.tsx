import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { TitledCard } from './TitledCard';

test('a card without a title shows the default title', () => {
  render(
    <TitledCard>
      <Text>Content</Text>
    </TitledCard>,
  );
  expect(screen.getByRole('heading', { name: 'Card title' })).toBeOnTheScreen();
  expect(screen.getByText('Content')).toBeOnTheScreen();
});
