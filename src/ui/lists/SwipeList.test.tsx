import { act, render, screen } from '@testing-library/react-native';
import { ScrollView, Text } from 'react-native';
import { device } from '@/platform/device';
import { SnapView } from '../drag/SnapView';
import { SwipeList } from './SwipeList';

test('on iPhones, swiping a row keeps the list still without rendering its rows again', () => {
  jest.replaceProperty(device, 'platform', 'ios');
  const renderItem = jest.fn((name: string) => <Text>{name}</Text>);
  render(
    <SwipeList
      items={['Dinner', 'Night', 'Party']}
      getKey={(name) => name}
      renderItem={renderItem}
      getAction={() => ({ title: 'Delete', onPress() {} })}
    />,
  );
  const canScroll = () => screen.UNSAFE_getByType(ScrollView).props.scrollEnabled;
  const [row] = screen.UNSAFE_getAllByType(SnapView);
  const strip = row.find(({ props }) => props.onResponderGrant);
  renderItem.mockClear();
  const event = { nativeEvent: {}, touchHistory: { numberActiveTouches: 0, touchBank: [] } };
  act(() => strip.props.onResponderGrant(event));
  expect(canScroll()).toBe(false);
  act(() => strip.props.onResponderTerminate(event));
  expect(canScroll()).toBe(true);
  expect(renderItem).not.toHaveBeenCalled();
});
