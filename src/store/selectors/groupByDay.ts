export interface DayGroup<Entry> {
  /** Such as "31-12-2024", in the phone's time zone. */
  date: string;
  data: Entry[];
}

export function groupByDay<Entry>(
  entries: readonly Entry[],
  getSeconds: (entry: Entry) => number,
): DayGroup<Entry>[] {
  const days = new Map<string, Entry[]>();
  for (const entry of entries) {
    const date = formatDay(new Date(getSeconds(entry) * 1000));
    const day = days.get(date);
    if (day) day.push(entry);
    else days.set(date, [entry]);
  }
  return [...days].map(([date, data]) => ({ date, data }));
}

export function formatDay(date: Date): string {
  const twoDigits = (value: number) => String(value).padStart(2, '0');
  return [twoDigits(date.getDate()), twoDigits(date.getMonth() + 1), date.getFullYear()].join('-');
}
