import type { Id } from '@/store/types';

/** A record as an HC v1 hub writes it, or a part of one. */
// biome-ignore lint/suspicious/noExplicitAny: no two kinds of record have the same fields
export type V1Record = Record<string, any>;

/** An MQTT message to or from the hub: a command in the hub's notation and the id of its request. */
export interface V1Message {
  reqid?: string;
  /** For example `$dev=set{"dev":[]}$end`. */
  str_cmd: string;
  versions?: Id;
  control_source?: unknown;
}

/** Address of a device in a hub's command. */
interface V1DeviceRef {
  machc: string;
  devid: string;
  net: number;
  ord: string;
}

interface Frame {
  type: string;
  cmd: string | undefined;
  obj_data: V1Record;
}

/** Parses a command. Throws if its JSON is malformed. */
export function getFormat(text: string): Frame {
  const start = text.indexOf('{');
  if (start < 0) return { type: '', cmd: '', obj_data: {} };
  const [type, cmd] = text.slice(0, start).replace('$', '').split('=');
  return { type, cmd, obj_data: JSON.parse(text.slice(start).replace(/\$end\s*$/, '')) };
}

/** Commands that hubs expect without the leading "$". */
const HEADS_WITHOUT_DOLLAR = new Set([
  'floor=del',
  'room=del',
  'irremote=del',
  'floor=lstres',
  'room=lstres',
  'group=lstres',
  'hc=sync',
  'group=set',
]);

export const writeFrame = (head: string, body: V1Record): string =>
  `${HEADS_WITHOUT_DOLLAR.has(head) ? '' : '$'}${head}${JSON.stringify(body)}$end`;

export const topicV2ToV1 = (topic: string): string => topic.replace('hc', 'hcv1');
export const topicV1ToV2 = (topic: string): string => topic.replace('hcv1', 'hc');

/** Returns the error unchanged, because the app and the hubs use the same ones. */
export const errorV1ToV2 = <Reported>(error: Reported): Reported => error;

/** The current time in seconds, as hubs use it. */
export const getTimeCurrent = (): number => Date.now() / 1000;

/** Radios and other bridges, by the hub's number for them. */
const BRIDGES = new Map([
  [0, 'zwave'],
  [1, 'zigbee'],
  [2, 'speaker'],
  [5, 'camera'],
  [6, 'coolmaster'],
]);
const NETS = new Map([...BRIDGES].map(([net, bridge]) => [bridge, net]));

export const bridgeKeyV1ToV2 = (net: Id): string | undefined => BRIDGES.get(Number(net));
export const bridgeKeyV2ToV1 = (bridge: string): number | undefined => NETS.get(bridge);

export function devidV2ToV1(id: Id): V1DeviceRef {
  const [machc, hash] = String(id).split('_');
  const [bridge, devid, ord] = hash.split('-');
  return { machc, devid, net: bridgeKeyV2ToV1(bridge) ?? 0, ord };
}

export const devidV1ToV2 = (machc: string, devid: Id, net: Id, ord: Id): string =>
  `${machc.toLowerCase()}_${bridgeKeyV1ToV2(net) ?? 'zwave'}-${devid}-${ord}`;

/** Same as `devidV1ToV2`, for a record that has its hub in `machc`. */
export const getDevid = ({ machc, devid, net, ord }: V1Record): string => devidV1ToV2(machc, devid, net, ord);

export const isPresent = (value: unknown): boolean => value !== undefined && value !== null;

export const toInteger = (value: unknown): number =>
  typeof value === 'boolean' ? Number(value) : Number.parseInt(String(value), 10);

/** Returns undefined for null and undefined. */
export const toText = (value: unknown): string | undefined => (isPresent(value) ? String(value) : undefined);

/** Copies the listed fields, skipping those that are missing or null. */
export const pick = (record: V1Record, fields: string[]): V1Record =>
  Object.fromEntries(
    fields.filter((field) => isPresent(record[field])).map((field) => [field, record[field]]),
  );

export const omit = (record: V1Record, fields: string[]): V1Record =>
  Object.fromEntries(Object.entries(record).filter(([field]) => !fields.includes(field)));
