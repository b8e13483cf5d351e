/** The names of the days for scenes, rules and schedules. All lists except `DAY_OF_WEEK2` start on Monday. */
export const dayNames = {
  DAY_OF_WEEK: [
    ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'],
    ['T2', 'T3', 'T4', 'T5', 'T6', 'T7', 'CN'],
  ],
  DAY_OF_WEEK2: [
    ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'],
    ['CN', 'T2', 'T3', 'T4', 'T5', 'T6', 'T7'],
  ],
  DAY_OF_WEEK_SHORT: [
    ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'],
    ['T2', 'T3', 'T4', 'T5', 'T6', 'T7', 'CN'],
  ],
  DAY_OF_WEEK_EVERY: [
    [
      'Every Monday',
      'Every Tuesday',
      'Every Wednesday',
      'Every Thursday',
      'Every Friday',
      'Every Saturday',
      'Every Sunday',
    ],
    ['Mỗi thứ 2', 'Mỗi thứ 3', 'Mỗi thứ 4', 'Mỗi thứ 5', 'Mỗi thứ 6', 'Mỗi thứ 7', 'Mỗi chủ nhật'],
  ],
} as const;
