/*
 * Checks that `SnapView` reports a snap even if new points cut its animation short.
 */
import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import { Animated, Text } from 'react-native';
import { SnapView, type SnapViewHandle } from './SnapView';

test('calls `onSnap` if the points change during the animation', () => {
  // An animation that is interrupted never finishes.
  const interrupted = { start() {}, stop() {}, reset() {} };
  // The callback passed to `start` never runs, so only the change of the points can report the
  // snap.
  jest.spyOn(Animated, 'spring').mockReturnValue(interrupted);
  const view = createRef<SnapViewHandle>();
  const onSnap = jest.fn();
  const renderView = (end: number) => (
    <SnapView ref={view} axis="y" points={[0, end]} initialIndex={0} onSnap={onSnap}>
      <Text>Player</Text>
    </SnapView>
  );
  const { rerender } = render(renderView(100));
  // Changes the points while no snap is under way, which must not call `onSnap`.
  rerender(renderView(150));
  act(() => view.current?.snapTo({ index: 1 }));
  expect(onSnap).not.toHaveBeenCalled();
  rerender(renderView(200));
  expect(onSnap.mock.calls).toEqual([[1]]);
});
