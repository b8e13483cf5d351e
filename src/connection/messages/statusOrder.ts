import type { HcObject, Id } from '@/store/types';

const REPORTS = ['devices', 'devices_off', 'devices_wakeup'];

/** Tells which of several words about a device is the newest, whatever the order in which they arrive. */
export class StatusOrder {
  private count = 0;
  /** By device, as text: its last own report, and the newest question that was answered. */
  private readonly reports = new Map<string, number>();
  private readonly answers = new Map<string, number>();

  /** A device has told something by itself. */
  noteReports(objects: (HcObject | null)[]): void {
    this.count += 1;
    for (const object of objects)
      if (object && REPORTS.includes(object.type) && Array.isArray(object.data))
        for (const item of object.data) this.reports.set(String(item?.devid ?? item), this.count);
  }

  /** Gives the question its number. */
  ask(): number {
    this.count += 1;
    return this.count;
  }

  /** Whether the answer to a question is news of the device. */
  takeAnswer(question: number, devid: Id): boolean {
    const latest = Math.max(this.reports.get(String(devid)) ?? 0, this.answers.get(String(devid)) ?? 0);
    if (latest > question) return false;
    this.answers.set(String(devid), question);
    return true;
  }
}
