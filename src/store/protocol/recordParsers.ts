/*
 * Repairs records from outside before the app uses them. Small parsers for text, numbers and ids
 * are combined by `listOf` and `record` into parsers for whole records, which the exported
 * functions apply. Problems are handled at the lowest level possible: a bad field is converted or
 * removed, and a list loses only its unusable entries. Input is never modified, and valid input
 * comes back as the same object, which the combining functions rely on to detect changes. The
 * parsers are combined while the module loads, so each has to be defined after its parts.
 */
import type { NotifyEntry } from '../actions/statusActions';
import type { Weather } from '../services/weatherClient';
import type { StatusHc } from '../slices/authen';
import type { UserInfo } from '../slices/config';
import type { NotificationRecord } from '../slices/notifi';
import type { LogEntry } from '../slices/pagedLog';
import type {
  CameraRecord,
  DeviceRecord,
  DeviceStatus,
  FloorRecord,
  GroupRecord,
  HcRecord,
  HomeRecord,
  HomeUser,
  RoomRecord,
  RuleRecord,
  TessoRecord,
} from '../types';
import type { CameraConfig } from './cameraConfig';
import type { RecordType } from './hcMessageKeys';

/**
 * Checks a value and repairs it if necessary. Hubs, the cloud and old caches may deliver fields of the wrong type,
 * which would crash every screen that shows the record. A parser returns the same value if it's valid, a converted one
 * if possible, or undefined if the field has to be removed. Fields without a parser are left unchanged.
 */
type Parser<Value = unknown> = (value: unknown) => Value | undefined;

/**
 * Numbers become text, for example 554 becomes '554'. Null, booleans and objects give undefined.
 */
const text: Parser<string> = (value) => {
  if (typeof value === 'string') return value;
  return typeof value === 'number' ? String(value) : undefined;
};
/** Returns an empty string for a missing or invalid field. */
const requiredText: Parser<string> = (value) => text(value) ?? '';

/**
 * Strings are read up to the first character that doesn't belong to an integer: '12' gives 12, and
 * 'first' gives NaN and therefore undefined. Numbers keep their fraction.
 */
const number: Parser<number> = (value) => {
  const parsed = typeof value === 'string' ? Number.parseInt(value, 10) : value;
  return Number.isFinite(parsed) ? (parsed as number) : undefined;
};

/**
 * Entries that can't be repaired are dropped, so later ones move up and indexes may change.
 */
const listOf =
  <Entry>(entry: Parser<Entry>): Parser<Entry[]> =>
  (value) => {
    if (!Array.isArray(value)) return undefined;
    // Returns the same array if no entry needs a repair. The check for undefined is necessary
    // because a parser returns undefined for undefined, which would look like a valid entry.
    if (value.every((one) => one !== undefined && entry(one) === one)) return value;
    return value.map(entry).filter((one) => one !== undefined);
  };

/**
 * Without `fields`, this only checks that the value is an object. Arrays pass as well.
 */
const record =
  <Shape extends object>(fields: { [Field in keyof Shape]?: Parser } = {}): Parser<Shape> =>
  (value) => {
    if (typeof value !== 'object' || value === null) return undefined;
    const original = value as Record<string, unknown>;
    let next = original;
    for (const [field, parse] of Object.entries<Parser | undefined>(fields)) {
      // Missing fields stay missing, except required text, which is filled in: a floor without a
      // name gets ''. The comparison is by reference, so a parser that merely wraps `requiredText`
      // wouldn't have this effect.
      if (!parse || (original[field] === undefined && parse !== requiredText)) continue;
      const parsed = parse(original[field]);
      if (parsed === original[field]) continue;
      // Copies the record at the first change only. Later changes go to the same copy, and the
      // original stays intact.
      if (next === original) next = { ...original };
      if (parsed === undefined) delete next[field];
      else next[field] = parsed;
    }
    return next as Shape;
  };

/** Removes fields that are null, because the code that uses them expects objects. */
const withoutNulls: Parser<object> = (value) => {
  // Only nulls directly inside the object are removed, not those nested deeper.
  if (typeof value !== 'object' || value === null) return undefined;
  if (!Object.values(value).includes(null)) return value;
  return Object.fromEntries(Object.entries(value).filter(([, field]) => field !== null));
};

/**
 * Keeps the type, so 7 and '7' remain different ids.
 */
const id: Parser = (value) => (typeof value === 'string' || typeof value === 'number' ? value : undefined);
const ids = listOf(id);

const detectionFields = {
  detectionTarget: listOf(text),
  EventTrigger: record({ EventTriggerNotificationList: listOf(record()) }),
};

/**
 * Checks only the nesting of objects and lists. Numeric settings may be strings and stay as they
 * are, and fields that aren't listed are kept for sending back.
 */
const cameraConfig = record<CameraConfig>({
  StreamConfig: record({ StreamingChannel: record({ Video: record() }) }),
  SecurityConfig: record({
    SceneChangeDetection: record(),
    FieldDetection: record({
      FieldDetectionRegionList: record({
        FieldDetectionRegion: listOf(
          record({
            ...detectionFields,
            RegionCoordinatesList: record({ RegionCoordinates: listOf(record()) }),
          }),
        ),
      }),
    }),
    LineDetection: record({
      LineItemList: record({
        LineItem: listOf(
          record({ ...detectionFields, CoordinatesList: record({ Coordinates: listOf(record()) }) }),
        ),
      }),
    }),
  }),
  TriggerConfig: record({ WhiteLightAlarm: record(), AudioAlarm: record({ audioList: listOf(record()) }) }),
});

/**
 * Shared by devices and remotes. Groups reuse the parser for traits.
 */
const deviceFields = {
  hash: text,
  machc: text,
  brigde_key: text,
  macdev: text,
  type: text,
  traits: listOf(record({ name: requiredText })),
  name: text,
  iconkey: text,
  deviceInfo: record(),
  attr: record({
    speakerInformation: record({ DeviceName: text }),
    slaveList: record({ slave_list: listOf(record()) }),
  }),
  config: cameraConfig,
  shortcut_by_user: record(),
  orderWithRoom: number,
  protected: number,
  irCommands: listOf(record()),
  irData: record(),
};

/**
 * Used for the hubs in the configuration and for those inside a home.
 */
const hub = record<HcRecord>({
  mac: requiredText,
  ip: text,
  timezone: text,
  fwversion: text,
  system_info: record(),
});

/** Parsers for each object type of the home's configuration. */
const configParsers: Record<RecordType, Parser> = {
  serverversions: record(),
  floors: record<FloorRecord>({ name: requiredText, order: number }),
  rooms: record<RoomRecord>({ name: requiredText, image: text, order: number, sensors: record() }),
  groups: record<GroupRecord>({ name: requiredText, traits: deviceFields.traits, devices: ids }),
  devices: record<DeviceRecord>(deviceFields),
  rules: record<RuleRecord>({
    name: requiredText,
    iconkey: text,
    rooms: ids,
    shortcut_by_user: record(),
    in: record({ devices: listOf(record({ states: record() })), schedule: record({ repeat: record() }) }),
    out: record({
      devices: listOf(record()),
      scenes: listOf(record()),
      notify: record({ push: ids, sms: ids, email: ids, smsDuvo: ids, callDuvo: ids, content: text }),
    }),
  }),
  remotes: record(deviceFields),
  ircommands: record(),
  users: record<HomeUser>({
    email: text,
    phone: text,
    name: text,
    expire_time: number,
    devices: ids,
    remotes: ids,
    rules: ids,
    pin: text,
  }),
  hcs: hub,
  cameras: record<CameraRecord>({
    type: text,
    name: requiredText,
    user: text,
    pass: text,
    ip: text,
    port: text,
    dns: text,
    port2: text,
    channel: text,
    main: text,
    string: text,
    device: record(),
    orderWithRoom: number,
    avatar: text,
  }),
};

/**
 * Returns the given array itself if all of its records are valid, and an empty list if it isn't an
 * array.
 */
export const parseConfigRecords = (type: RecordType, records: unknown[]): unknown[] =>
  listOf(configParsers[type])(records) ?? [];

const homeFields = record<HomeRecord>({
  name: requiredText,
  hcs: listOf(hub),
  avatar: text,
  address_info: record({ name: text, geometry: record({ location: record() }) }),
  token_key: text,
});
/** Drops homes without an id, because they can't be opened. */
const home: Parser<HomeRecord> = (value) => {
  // Undefined if the value isn't an object, hence the optional chaining below.
  const parsed = homeFields(value);
  // One usable id among the three fields is enough. Null doesn't count, but 0 does.
  return [parsed?.id, parsed?.homeid, parsed?.home_id].some((one) => id(one) !== undefined)
    ? parsed
    : undefined;
};

const voiceSpeaker = record<TessoRecord>({
  name: text,
  mac: text,
  list_virtual_scene_button: listOf(record()),
});
const notification = record<NotificationRecord>({ name: text, body: text, attach: listOf(text) });
/**
 * A trait whose state is null disappears: { OnOff: { on: true }, Level: null } keeps only OnOff.
 */
const status = record<DeviceStatus>({ states: withoutNulls });
const logEntry = record<LogEntry>({ time: number });
/**
 * An object as content is removed, because it can't be shown as text.
 */
const notice = record<NotifyEntry>({ content: text, errorMessage: text, type: text });

/** Makes a function that checks a list of records. It returns an empty list for anything that isn't an array. */
const createListReader =
  <Entry>(entry: Parser<Entry>) =>
  (records: unknown): Entry[] =>
    listOf(entry)(records) ?? [];

export const parseHomes = createListReader(home);
/**
 * Checks only that the entries are objects.
 */
export const parseHubLinks = createListReader(record<StatusHc>());
export const parseTessos = createListReader(voiceSpeaker);
export const parseNotifications = createListReader(notification);
export const parseStatuses = createListReader(status);
export const parseLogEntries = createListReader(logEntry);
export const parseNotices = createListReader(notice);
/**
 * Takes a single record, so the result is undefined, not an empty list, if the value isn't an
 * object.
 */
export const parseWeather = record<Weather>({
  name: text,
  main: record({ temp: number, humidity: number }),
  weather: listOf(record({ description: text, icon: text })),
});
/**
 * Also returns undefined for anything but an object, so callers need their own default.
 */
export const parseProfile = record<UserInfo>({
  name: text,
  email: text,
  phone: text,
  phonenumber: text,
  avatar: id,
  created_at: number,
  pin_code: text,
});
