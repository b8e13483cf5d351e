import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { StyleSheet } from 'react-native';
import type { ReactTestRendererJSON } from 'react-test-renderer';
import { MoreAction, type MoreActionHandle } from './MoreAction';
import { type BannerHandle, SmartNotify } from './SmartNotify';
import { SmartPanel, type SmartPanelHandle } from './SmartPanel';

beforeEach(() => jest.useFakeTimers());
const settle = () => act(() => jest.advanceTimersByTime(3000));
const names = () => screen.queryAllByRole('button').map((button) => button.props.accessibilityLabel);

test('action bar: an update is merged into the present buttons, but not into hidden ones', () => {
  const bar = createRef<MoreActionHandle>();
  render(<MoreAction ref={bar} />);
  const onPress = () => {};
  act(() => bar.current?.show({ leftButton: { onPress }, rightButton: { onPress } }));
  expect(names()).toEqual(['done all', 'delete']);
  act(() => bar.current?.update({ rightButton: undefined }));
  expect(names()).toEqual(['done all']);
  act(() => bar.current?.hide());
  expect(names()).toEqual(['done all']);
  act(() => bar.current?.update({ rightButton: { onPress } }));
  settle();
  expect(names()).toEqual(['delete']);
});

test('bottom sheet: remembers the requested height, and passes `isFull` to its content once it rests there', () => {
  const sheet = createRef<SmartPanelHandle>();
  const renderFullHeight = jest.fn(() => null);
  const { toJSON } = render(
    <SmartPanel
      ref={sheet}
      renderFullHeight={renderFullHeight}
      renderMinHeight={() => null}
      tabbarHeight={77}
      interactableProp={{ isEnabled: false, startsAt: 0 }}
    />,
  );
  const parts = (view: unknown) =>
    ((view as ReactTestRendererJSON).children ?? []) as ReactTestRendererJSON[];
  const heights = () => parts(parts(toJSON())[0]).map(({ props }) => StyleSheet.flatten(props.style).height);
  expect(heights()).toEqual([55, 77, 1257]);
  expect(StyleSheet.flatten(parts(toJSON())[0].props.style)).not.toHaveProperty('touchAction');
  act(() => sheet.current?.showFullHeight());
  expect(heights()).toEqual([55, 1257, 77]);
  expect([sheet.current?.isFull(), renderFullHeight.mock.lastCall]).toEqual([true, [false]]);
  settle();
  expect(renderFullHeight.mock.lastCall).toEqual([true]);
  act(() => sheet.current?.hide());
  settle();
  expect([sheet.current?.isFull(), renderFullHeight.mock.lastCall]).toEqual([true, [false]]);
});

test('banners: queued messages show one after another, each title only once', () => {
  const banner = createRef<BannerHandle>();
  render(<SmartNotify ref={banner} />);
  act(() => {
    for (const title of ['Saved', 'Saved', 'Sent', 'Sent']) {
      banner.current?.pushNotify({ title, autoHide: true });
    }
  });
  const seen: string[] = [];
  for (let second = 0; second < 10; second++) {
    const shown = screen.queryByText(/./)?.props.children;
    if (shown && shown !== seen.at(-1)) seen.push(shown);
    act(() => jest.advanceTimersByTime(1000));
  }
  expect(seen).toEqual(['Saved', 'Sent']);
  expect(screen.queryByText(/./)).toBeNull();
});
