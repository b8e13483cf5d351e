import { setStringsLanguage } from '@/strings';
import { formatRepeatLine } from './repeatSummary';

test('the repeat line is in lower case, except for Vietnamese weekdays', () => {
  const weekend = { type: 0, date: '0100011' };
  const always = { type: 0, date: '1111111' };
  expect([weekend, always, undefined].map(formatRepeatLine)).toEqual([
    'Repeat: tue,sat,sun',
    'Repeat: everyday',
    'Repeat: none',
  ]);
  setStringsLanguage('vi');
  expect([weekend, always, undefined].map(formatRepeatLine)).toEqual([
    'Lặp lại: T3,T7,CN',
    'Lặp lại: mỗi ngày',
    'Lặp lại: không',
  ]);
});
