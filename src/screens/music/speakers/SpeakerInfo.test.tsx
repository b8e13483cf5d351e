/*
 * Renames a speaker through the rendered screen and checks the text in the field, the value sent
 * and the disappearance of the Done button.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { connection } from '@/connection';
import type { SpeakerDeviceRecord } from '@/store/selectors/speakerSelectors';
import { SpeakerInfo } from './SpeakerInfo';

test('the accents in a speaker’s name are removed when it is saved, not while it is typed', async () => {
  // The rename command ends in `controlDevices`, so replacing this method catches the request and
  // reports success at once.
  const rename = jest.spyOn(connection, 'controlDevices').mockResolvedValue({ success: true });
  const speaker = { devid: 'A', name: 'Kitchen', type: 'SPEAKER' } as SpeakerDeviceRecord;
  render(<SpeakerInfo item={speaker} isMaster />, withStore());
  const field = screen.getByLabelText('Speaker name');
  fireEvent.changeText(field, 'Phòng Đọc');
  expect(field.props.value).toBe('Phòng Đọc');
  // The asynchronous `act` waits until the promises of the rename have settled. Otherwise the
  // checks could run before the saved name is stored.
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: 'Done' })));
  expect(field.props.value).toBe('Phong Doc');
  expect(rename.mock.lastCall?.[1]).toMatchObject({ params: { value: 'Phong Doc' } });
  // Nothing is left to save, although the home's devices don't have the new name yet.
  expect(screen.queryByRole('button', { name: 'Done' })).toBeNull();
});
