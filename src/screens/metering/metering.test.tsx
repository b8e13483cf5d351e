/*
 * Checks when the chart draws new figures and when the map reports that it has come to rest. The
 * tests control chance and time themselves, with an injected random function and fake timers.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { ConsumptionChart } from './ConsumptionChart';
import { LocatorMap, type LocatorMapHandle } from './LocatorMap';

const mockMap = jest.fn();
// Jest hoists this call above the constant, so the arrow function puts off reading mockMap until a
// map renders.
jest.mock('@/platform/map/MarkerMap', () => ({ MarkerMap: (props: object) => mockMap(props) ?? null }));

test('switching from "AM" to "PM" shows new consumption figures', () => {
  // For 0.999, the chart calculates Math.floor(9.99), so each of the three washrooms reads 9%.
  const random = jest.fn(() => 0.999);
  render(<ConsumptionChart supply="water" period="daily" random={random} />);
  expect(screen.getAllByText('9%')).toHaveLength(3);
  random.mockReturnValue(0);
  // AM is already selected, so no render follows and the old figures stay, although the random
  // function now returns 0.
  fireEvent.press(screen.getByText('AM'));
  expect(screen.getAllByText('9%')).toHaveLength(3);
  fireEvent.press(screen.getByText('PM'));
  expect(screen.getAllByText('0%')).toHaveLength(3);
});

test('`showMarkers` is called after the map has stopped moving', () => {
  jest.useFakeTimers();
  const showMarkers = jest.fn();
  const map = createRef<LocatorMapHandle>();
  render(<LocatorMap ref={map} showMarkers={showMarkers} />);
  expect(map.current?.getCurrentHomePosition()).toMatchObject({ latitudeDelta: 5 });
  const { onRegionChange } = mockMap.mock.lastCall[0];
  onRegionChange('first');
  // One millisecond short of the delay of 100, so the next call still cancels the first timer.
  jest.advanceTimersByTime(99);
  onRegionChange('last');
  jest.advanceTimersByTime(100);
  expect(showMarkers.mock.calls).toEqual([['last']]);
  expect(map.current?.getCurrentHomePosition()).toBe('last');
});
