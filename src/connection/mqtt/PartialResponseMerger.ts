import { ID_FIELDS, type RecordType } from '@/store/protocol/hcMessageKeys';
import type { HcMessage, HcObject } from '@/store/types';

type Entry = Record<string, unknown>;

interface Sent {
  type: string;
  /** Records that the hub hasn't answered yet. */
  records: Entry[];
}

/** Number of changes to keep. Hubs respond within seconds or never, so older ones aren't needed. */
const KEPT_REQUESTS = 20;

/** Adds the sent fields to the hub's response to a change, because the hub may repeat only some of them. */
export class PartialResponseMerger {
  /** The latest changes, by request id. */
  private readonly open = new Map<string, Sent>();

  trackSentChange({ cmd, reqid, objects: [{ type, data }] }: HcMessage): void {
    if (cmd !== 'post' || !reqid || !Array.isArray(data)) return;
    this.open.set(reqid, { type, records: [...data] });
    const [oldest] = this.open.keys();
    if (this.open.size > KEPT_REQUESTS) this.open.delete(oldest);
  }

  /**
   * Returns the records sent with a request. Needed when the hub responds with a whole list instead of the changed
   * records.
   */
  sentWith(reqid = ''): Entry[] {
    return this.open.get(reqid)?.records ?? [];
  }

  complete(answer: HcMessage): HcMessage {
    const sent = this.open.get(answer.reqid ?? '');
    if (!sent || answer.cmd !== 'response') return answer;
    return { ...answer, objects: answer.objects.map((object) => completeObject(object, sent)) };
  }
}

function completeObject(object: HcObject, { type, records }: Sent): HcObject {
  if (object.type !== type) return object;
  const idField = ID_FIELDS[type as RecordType];
  const take = (record: Entry): Entry | undefined => {
    const known = records.findIndex((one) => String(one[idField]) === String(record[idField]));
    // A new record was sent without an id. The hub has assigned one.
    const index = known < 0 ? records.findIndex((one) => one[idField] === undefined) : known;
    return index < 0 ? undefined : records.splice(index, 1)[0];
  };
  return { ...object, data: object.data.map((record: Entry) => ({ ...take(record), ...record })) };
}
