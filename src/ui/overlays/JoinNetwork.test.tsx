import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text } from 'react-native';
import { JoinNetwork, type JoinNetworkHandle } from './JoinNetwork';

test('the "Stop Join" bubble keeps its content after `snapHide`', () => {
  jest.useFakeTimers();
  const bubble = createRef<JoinNetworkHandle>();
  render(<JoinNetwork ref={bubble} />);
  const calls: string[] = [];
  const data = {
    renderContent: () => <Text>Stop Join</Text>,
    onOpen: () => calls.push('open'),
    onClose: () => calls.push('close'),
  };

  act(() => bubble.current?.update({ width: 240 }));
  expect(screen.toJSON()).toBeNull();
  act(() => bubble.current?.show(data));
  act(() => bubble.current?.snapHide());
  act(() => jest.runAllTimers());
  expect(screen.getByText('Stop Join')).toBeTruthy();

  act(() => bubble.current?.hide());
  expect(screen.toJSON()).toBeNull();
  act(() => bubble.current?.hide());
  expect(calls).toEqual(['open', 'close']);
});
