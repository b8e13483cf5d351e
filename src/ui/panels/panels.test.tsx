/*
 * Drives the action bar, the panel, the smart panel and the banners through their ref handles and
 * checks what they render. Each test renders one component, calls its handle inside `act`, and
 * reads the tree at once or after fake time has passed. What it reads at once is therefore the
 * state while an animation is still under way, and `waitForAnimations` leads to the state after
 * it.
 */
import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { StyleSheet } from 'react-native';
import type { ReactTestRendererJSON } from 'react-test-renderer';
import { Blur } from '../Blur';
import { MoreAction, type MoreActionHandle } from './MoreAction';
import { Panel, type PanelHandle } from './Panel';
import { type BannerHandle, SmartNotify } from './SmartNotify';
import { SmartPanel, type SmartPanelHandle } from './SmartPanel';

// Runs before the components render, so the timers that they start are fake ones and no test waits
// in real time.
beforeEach(() => jest.useFakeTimers());
const waitForAnimations = () => act(() => jest.advanceTimersByTime(3000));
/**
 * The labels come in the order of the tree, so the expectations below also fix the order of the
 * buttons.
 */
const getButtonNames = () => screen.queryAllByRole('button').map((button) => button.props.accessibilityLabel);

test('action bar: `update` keeps the other buttons of a visible bar', () => {
  const bar = createRef<MoreActionHandle>();
  render(<MoreAction ref={bar} />);
  const onPress = () => {};
  act(() => bar.current?.show({ leftButton: { onPress }, rightButton: { onPress } }));
  expect(getButtonNames()).toEqual(['done all', 'delete']);
  // An explicit `undefined` removes a button, while a key that is left out, here `leftButton`,
  // keeps its button.
  act(() => bar.current?.update({ rightButton: undefined }));
  expect(getButtonNames()).toEqual(['done all']);
  // The button stays rendered while the bar is hiding. An `update` in that phase isn't merged with
  // the old buttons: only `delete` is left at the end, without `done all`.
  act(() => bar.current?.hide());
  expect(getButtonNames()).toEqual(['done all']);
  act(() => bar.current?.update({ rightButton: { onPress } }));
  waitForAnimations();
  expect(getButtonNames()).toEqual(['delete']);
});

test('panel: blurs the screen only while it is shown, because Android also draws blurs outside the window', () => {
  const panel = createRef<PanelHandle>();
  render(<Panel ref={panel} />);
  const isBlurred = () => screen.UNSAFE_queryAllByType(Blur).length > 0;
  expect(isBlurred()).toBe(false);
  act(() => panel.current?.show({ title: 'Log' }));
  expect(isBlurred()).toBe(true);
  act(() => panel.current?.onClose());
  // The blur has to last until the closing animation is over, not just until `onClose` is called.
  expect(isBlurred()).toBe(true);
  waitForAnimations();
  expect(isBlurred()).toBe(false);
});

test('panel: `isFull()` returns true as soon as the panel starts to open', () => {
  const panel = createRef<SmartPanelHandle>();
  const renderFullHeight = jest.fn(() => null);
  const { toJSON } = render(
    <SmartPanel
      ref={panel}
      renderFullHeight={renderFullHeight}
      renderMinHeight={() => null}
      tabbarHeight={77}
      interactableProp={{ isEnabled: false, initialIndex: 0 }}
    />,
  );
  const getChildren = (view: unknown) =>
    ((view as ReactTestRendererJSON).children ?? []) as ReactTestRendererJSON[];
  // Reads the heights in child order. 77 is the `tabbarHeight` from above, so its move from second
  // to third place shows that the two contents swap places as soon as opening starts.
  const getHeights = () =>
    getChildren(getChildren(toJSON())[0]).map(({ props }) => StyleSheet.flatten(props.style).height);
  expect(getHeights()).toEqual([55, 77, 1257]);
  expect(StyleSheet.flatten(getChildren(toJSON())[0].props.style)).not.toHaveProperty('touchAction');
  act(() => panel.current?.showFullHeight());
  expect(getHeights()).toEqual([55, 1257, 77]);
  // The argument of `renderFullHeight` lags behind `isFull()`: it stays false during the animation
  // and turns true at its end.
  expect([panel.current?.isFull(), renderFullHeight.mock.lastCall]).toEqual([true, [false]]);
  waitForAnimations();
  expect(renderFullHeight.mock.lastCall).toEqual([true]);
  act(() => panel.current?.hide());
  waitForAnimations();
  expect([panel.current?.isFull(), renderFullHeight.mock.lastCall]).toEqual([true, [false]]);
});

test('banners: queued messages with the same title show once', () => {
  const banner = createRef<BannerHandle>();
  render(<SmartNotify ref={banner} />);
  // All four are pushed in one `act`, so the later ones arrive before any fake time has passed.
  act(() => {
    for (const title of ['Saved', 'Saved', 'Sent', 'Sent']) {
      banner.current?.pushNotify({ title, autoHide: true });
    }
  });
  const seen: string[] = [];
  for (let second = 0; second < 10; second++) {
    // `queryByText` throws if several texts match, so this also checks that two banners are never
    // up at the same sample.
    const shown = screen.queryByText(/./)?.props.children;
    if (shown && shown !== seen.at(-1)) seen.push(shown);
    act(() => jest.advanceTimersByTime(1000));
  }
  expect(seen).toEqual(['Saved', 'Sent']);
  expect(screen.queryByText(/./)).toBeNull();
});
