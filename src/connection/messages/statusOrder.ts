import type { DeviceStatus, HcObject, Id } from '@/store/types';

const REPORTS = ['devices', 'devices_off', 'devices_wakeup'];

interface Question {
  place: number;
  /** Reports with a higher number may be missing from the response. */
  knownUntil: number;
}

const keyOf = (devid: Id | undefined, trait?: string): string =>
  trait ? `${devid} ${trait}` : String(devid);

/** Finds the newest information about a device when reports and responses arrive out of order. */
export class StatusOrder {
  private count = 0;
  private linkedAt = 0;
  /** Number of the last report: by device, or by device and trait if each report covers a single trait. */
  private readonly reports = new Map<string, number>();
  /** Number of the newest answered request, by device. */
  private readonly answers = new Map<string, number>();

  /** Called when devices have reported something by themselves. */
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
        // The device moves, so the level that it reported before is outdated.
        if (item.states.OpenClose) this.reports.delete(keyOf(item.devid, 'Level'));
        for (const trait of Object.keys(item.states)) this.reports.set(keyOf(item.devid, trait), this.count);
      }
    }
  }

  /** Called when the home's hub connects. From then on it reports every change. */
  noteLink(): void {
    this.count += 1;
    this.linkedAt = this.count;
  }

  /**
   * Registers a request for states. `isBehindHub`: the cloud is asked while a hub is connected, so the response may
   * lack everything that the hub has reported.
   */
  ask(isBehindHub = false): Question {
    this.count += 1;
    return { place: this.count, knownUntil: isBehindHub ? this.linkedAt : this.count };
  }

  /** Returns the part of a response that is newer than the device's own reports, or undefined if there is none. */
  takeAnswer({ place, knownUntil }: Question, record: DeviceStatus): DeviceStatus | undefined {
    const isOlder = (key: string) => (this.reports.get(key) ?? 0) > knownUntil;
    const device = keyOf(record.devid);
    if (isOlder(device) || (this.answers.get(device) ?? 0) > place) return undefined;
    const traits = Object.entries(record.states ?? {});
    const news = traits.filter(([trait]) => !isOlder(keyOf(record.devid, trait)));
    if (traits.length > 0 && news.length === 0) return undefined;
    this.answers.set(device, place);
    // The device has reported something newer than the response, so it is online.
    return news.length < traits.length ? { ...record, status: 1, states: Object.fromEntries(news) } : record;
  }
}
