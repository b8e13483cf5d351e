import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { ActionSheet } from './ActionSheet';
import type { SheetHandle } from './useSheet';

const calls: string[] = [];
const logCall = (call: string) => () => void calls.push(call);
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

function openSheet() {
  jest.useFakeTimers();
  calls.length = 0;
  const sheet = createRef<SheetHandle>();
  const { unmount } = render(
    <ActionSheet
      ref={sheet}
      bottomTitle="Cancel"
      onHide={logCall('hidden')}
      options={[
        { title: 'Name', onPress: logCall('name') },
        { title: 'Type', onPress: logCall('type') },
      ]}
    />,
  );
  act(() => sheet.current?.show());
  return unmount;
}

test('an option of a sheet runs its action after the sheet has closed', () => {
  openSheet();
  press('Name');
  wait(100);
  press('Type');
  wait(349);
  expect(calls).toEqual(['hidden', 'hidden']);
  expect(screen.queryByText('Name')).toBeNull();
  wait(1);
  expect(calls).toEqual(['hidden', 'hidden', 'type']);
});

test('the bottom button closes the sheet without running an action', () => {
  const unmount = openSheet();
  press('Cancel');
  wait(1000);
  expect(calls).toEqual(['hidden']);
  unmount();
  const unmountChosen = openSheet();
  press('Name');
  unmountChosen();
  wait(1000);
  expect(calls).toEqual(['hidden']);
});
