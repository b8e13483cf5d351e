import { ID_FIELDS, type RecordType } from '@/store/protocol/hcMessageKeys';
import type { HcMessage, HcObject } from '@/store/types';

type Entry = Record<string, unknown>;

interface SentChange {
  type: string;
  /** Records that the hub hasn't answered yet. */
  records: Entry[];
}

/** Number of changes to keep. Hubs respond within seconds or never, so older ones aren't needed. */
const KEPT_REQUESTS = 20;

/** Adds the sent fields to the hub's response to a change, because the hub may repeat only some of them. */
export class PartialResponseMerger {
  /** The latest changes, by request id. */
  private readonly sentChanges = new Map<string, SentChange>();

  trackRequest({ cmd, reqid, objects: [{ type, data }] }: HcMessage): void {
    if (cmd !== 'post' || !reqid || !Array.isArray(data)) return;
    this.sentChanges.set(reqid, { type, records: [...data] });
    const [oldest] = this.sentChanges.keys();
    if (this.sentChanges.size > KEPT_REQUESTS) this.sentChanges.delete(oldest);
  }

  /**
   * Returns the records sent with a request. Needed when the hub responds with a whole list instead of the changed
   * records.
   */
  getSentRecords(reqid = ''): Entry[] {
    return this.sentChanges.get(reqid)?.records ?? [];
  }

  completeResponse(response: HcMessage): HcMessage {
    const sent = this.sentChanges.get(response.reqid ?? '');
    if (!sent || response.cmd !== 'response') return response;
    return { ...response, objects: response.objects.map((object) => completeObject(object, sent)) };
  }
}

function completeObject(object: HcObject, { type, records }: SentChange): HcObject {
  if (object.type !== type) return object;
  const idField = ID_FIELDS[type as RecordType];
  const takeSentRecord = (record: Entry): Entry | undefined => {
    const knownIndex = records.findIndex((one) => String(one[idField]) === String(record[idField]));
    // The app sends a new record without an id. The hub adds the id in its response.
    const index = knownIndex < 0 ? records.findIndex((one) => one[idField] === undefined) : knownIndex;
    return index < 0 ? undefined : records.splice(index, 1)[0];
  };
  return { ...object, data: object.data.map((record: Entry) => ({ ...takeSentRecord(record), ...record })) };
}
