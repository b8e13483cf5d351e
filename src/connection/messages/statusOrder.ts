import type { DeviceStatus, HcObject, Id } from '@/store/types';

const REPORTS = ['devices', 'devices_off', 'devices_wakeup'];

interface Question {
  place: number;
  /** Whoever answers may have missed what devices have reported since. */
  knownUntil: number;
}

const keyOf = (devid: Id | undefined, trait?: string): string =>
  trait ? `${devid} ${trait}` : String(devid);

/** Tells which of several words about a device is the newest, whatever the order in which they arrive. */
export class StatusOrder {
  private count = 0;
  private linkedAt = 0;
  /** The last own report: by device, or by device and trait when each report is about one trait. */
  private readonly reports = new Map<string, number>();
  /** By device, the newest question that was answered. */
  private readonly answers = new Map<string, number>();

  /** A device has told something by itself. */
  noteReports(objects: (HcObject | null)[], isTraitByTrait = false): void {
    this.count += 1;
    for (const object of objects) {
      if (!object || !REPORTS.includes(object.type) || !Array.isArray(object.data)) continue;
      for (const item of object.data) {
        const key = keyOf(item?.devid ?? item);
        if (!isTraitByTrait || !item?.states) {
          this.reports.set(key, this.count);
          continue;
        }
        this.reports.delete(key);
        // It has left the level that it told before.
        if (item.states.OpenClose) this.reports.delete(keyOf(item.devid, 'Level'));
        for (const trait of Object.keys(item.states)) this.reports.set(keyOf(item.devid, trait), this.count);
      }
    }
  }

  /** The home's hub is linked: from now on it tells all that happens. */
  noteLink(): void {
    this.count += 1;
    this.linkedAt = this.count;
  }

  /** The cloud may be behind a hub that is linked: it has no news of what that one has told. */
  ask(isBehindHub = false): Question {
    this.count += 1;
    return { place: this.count, knownUntil: isBehindHub ? this.linkedAt : this.count };
  }

  /** What of the answer to a question is news of the device. */
  takeAnswer({ place, knownUntil }: Question, record: DeviceStatus): DeviceStatus | undefined {
    const isOlder = (key: string) => (this.reports.get(key) ?? 0) > knownUntil;
    const device = keyOf(record.devid);
    if (isOlder(device) || (this.answers.get(device) ?? 0) > place) return undefined;
    const traits = Object.entries(record.states ?? {});
    const news = traits.filter(([trait]) => !isOlder(keyOf(record.devid, trait)));
    if (traits.length > 0 && news.length === 0) return undefined;
    this.answers.set(device, place);
    // What has reported since can be reached.
    return news.length < traits.length ? { ...record, status: 1, states: Object.fromEntries(news) } : record;
  }
}
