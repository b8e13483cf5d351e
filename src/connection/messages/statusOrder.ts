import type { DeviceStatus, HcObject, Id } from '@/store/types';

const REPORT_TYPES = ['devices', 'devices_off', 'devices_wakeup'];

interface StateRequest {
  requestNumber: number;
  /** The response includes all reports up to this sequence number. Later ones may be missing. */
  knownUntil: number;
}

const createKey = (devid: Id | undefined, trait?: string): string =>
  trait ? `${devid} ${trait}` : String(devid);

/** Finds the newest information about a device when reports and responses arrive out of order. */
export class StatusOrder {
  private count = 0;
  private connectedAt = 0;
  /** Sequence number of the last report, by "<devid>" or, for reports about single traits, by "<devid> <trait>". */
  private readonly reports = new Map<string, number>();
  /** Sequence number of the newest answered request, by device. */
  private readonly answeredRequests = new Map<string, number>();

  /** Called when devices have reported something by themselves. */
  recordReports(objects: (HcObject | null)[], isPerTrait = false): void {
    this.count += 1;
    for (const object of objects) {
      if (!object || !REPORT_TYPES.includes(object.type) || !Array.isArray(object.data)) continue;
      for (const item of object.data) {
        const key = createKey(item?.devid ?? item);
        if (!isPerTrait || !item?.states) {
          this.reports.set(key, this.count);
          continue;
        }
        this.reports.delete(key);
        // The device moves, so the level that it reported before is outdated.
        if (item.states.OpenClose) this.reports.delete(createKey(item.devid, 'Level'));
        for (const trait of Object.keys(item.states))
          this.reports.set(createKey(item.devid, trait), this.count);
      }
    }
  }

  /** Called when the home's hub connects. From then on it reports every change. */
  recordHubConnection(): void {
    this.count += 1;
    this.connectedAt = this.count;
  }

  /**
   * Registers a request for device states. `isHubBypassed`: whether the request goes to the cloud although a hub is
   * connected. The cloud may have older states than the hub, so its response doesn't replace the hub's reports.
   */
  registerRequest(isHubBypassed = false): StateRequest {
    this.count += 1;
    return { requestNumber: this.count, knownUntil: isHubBypassed ? this.connectedAt : this.count };
  }

  /** Returns the part of a response that is newer than the device's own reports, or undefined if there is none. */
  filterResponse(
    { requestNumber, knownUntil }: StateRequest,
    record: DeviceStatus,
  ): DeviceStatus | undefined {
    const hasNewerReport = (key: string) => (this.reports.get(key) ?? 0) > knownUntil;
    const deviceKey = createKey(record.devid);
    if (hasNewerReport(deviceKey) || (this.answeredRequests.get(deviceKey) ?? 0) > requestNumber)
      return undefined;
    const traits = Object.entries(record.states ?? {});
    const newerTraits = traits.filter(([trait]) => !hasNewerReport(createKey(record.devid, trait)));
    if (traits.length > 0 && newerTraits.length === 0) return undefined;
    this.answeredRequests.set(deviceKey, requestNumber);
    // The device has reported something newer than the response, so it is online.
    return newerTraits.length < traits.length
      ? { ...record, status: 1, states: Object.fromEntries(newerTraits) }
      : record;
  }
}
