import { ID_FIELDS, type RecordType } from '@/store/protocol/hcMessageKeys';
import type { HcMessage, HcObject } from '@/store/types';

type Entry = Record<string, unknown>;

interface Sent {
  type: string;
  /** Without those that have been answered. */
  records: Entry[];
}

/** Answers come within seconds, and some never. */
const KEPT_REQUESTS = 20;

/** The hub's answer to a change may repeat only some fields of a record: the others are as they were sent. */
export class AnswerCompletion {
  /** By request id. */
  private readonly open = new Map<string, Sent>();

  noteSent({ cmd, reqid, objects: [{ type, data }] }: HcMessage): void {
    if (cmd !== 'post' || !reqid || !Array.isArray(data)) return;
    this.open.set(reqid, { type, records: [...data] });
    const [oldest] = this.open.keys();
    if (this.open.size > KEPT_REQUESTS) this.open.delete(oldest);
  }

  /** What a request that the hub answers with a whole list has said of some records. */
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
    // A new record has got its id from the hub.
    const index = known < 0 ? records.findIndex((one) => one[idField] === undefined) : known;
    return index < 0 ? undefined : records.splice(index, 1)[0];
  };
  return { ...object, data: object.data.map((record: Entry) => ({ ...take(record), ...record })) };
}
