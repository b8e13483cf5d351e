import { ID_FIELDS, type RecordType } from '@/store/protocol/hcMessageKeys';
import type { HcMessage, HcObject } from '@/store/types';

type Entry = Record<string, unknown>;

/** Answers come within seconds, and some never. */
const KEPT_REQUESTS = 20;

/**
 * What this phone has told the hub to keep. The hub's answer may repeat only some fields of a record: the others are as
 * they were sent.
 */
export class SentRecords {
  /** By request id, without those that have been answered. */
  private readonly open = new Map<string, Entry[]>();

  note({ cmd, reqid, objects: [{ type, data }] }: HcMessage): void {
    if (cmd !== 'post' || !reqid || !(type in ID_FIELDS) || !Array.isArray(data)) return;
    this.open.set(reqid, [...data]);
    const [oldest] = this.open.keys();
    if (this.open.size > KEPT_REQUESTS) this.open.delete(oldest);
  }

  complete(answer: HcMessage): HcMessage {
    const sent = this.open.get(answer.reqid ?? '');
    if (!sent || answer.cmd !== 'response') return answer;
    return { ...answer, objects: answer.objects.map((object) => withSent(object, sent)) };
  }
}

function withSent(object: HcObject, sent: Entry[]): HcObject {
  const idField = ID_FIELDS[object.type as RecordType];
  const take = (record: Entry): Entry | undefined => {
    const known = sent.findIndex((one) => String(one[idField]) === String(record[idField]));
    // A new record has got its id from the hub.
    const index = known < 0 ? sent.findIndex((one) => one[idField] === undefined) : known;
    return index < 0 ? undefined : sent.splice(index, 1)[0];
  };
  return { ...object, data: object.data.map((record: Entry) => ({ ...take(record), ...record })) };
}
