import type {
  DeviceCommand,
  Execution,
  HcMessage,
  HcObject,
  HomeEnvelope,
  HomeRecord,
  Id,
  States,
} from '@/store/types';
import { handleRadioCommands } from './fakeRadios';
import { speakerStates } from './fakeSpeakers';
import { type Answer, ok, type Peer, refusal } from './peer';
import { type HomeConfig, sampleConfig, sampleStates } from './sampleHome';

type ConfigType = keyof HomeConfig;
type AnyRecord = Record<string, unknown>;

const ID_FIELDS: Record<ConfigType, string> = {
  floors: 'floorid',
  rooms: 'roomid',
  groups: 'groupid',
  devices: 'devid',
  rules: 'ruleid',
  remotes: 'remoteid',
  cameras: 'camid',
  users: 'userid',
  hcs: 'mac',
};

/** Merges changed sections into a camera's settings, because the app sends only one section at a time. */
function withSections({ config: held }: AnyRecord, { config: changed }: AnyRecord): AnyRecord {
  if (!held || !changed) return {};
  const groups = Object.entries(changed).map(([group, sections]) => [
    group,
    { ...(held as Record<string, object>)[group], ...sections },
  ]);
  return { config: { ...held, ...Object.fromEntries(groups) } };
}

/** The data of a home, as its hubs store it. The cloud and a hub can share one, so that both report every change. */
export class FakeHome {
  readonly token_key: string;
  readonly config: HomeConfig;
  readonly states = sampleStates();
  /** Details that a user has entered, such as the address. */
  details: Partial<HomeRecord> = {};
  readonly versions: Record<string, number>;
  /** Codes of the door lock, by user number. */
  readonly doorCodes = new Map<number, string>();
  /** Log of the states that devices have reported, newest first. */
  readonly log: { _id: string; time: number; devid: Id; states: States; deviceInfo: unknown }[] = [];
  /** If false, the hub accepts commands but never reports their results. */
  reports = true;
  /** Delay before a change of the configuration is reported. */
  reportsAfterMs = 0;
  /** The button that each IR blaster is about to learn, by the blaster's id. */
  private readonly lessons = new Map<Id, Id>();
  private readonly peers = new Set<Pick<Peer, 'push'>>();
  private created = 100;

  constructor(
    readonly id: Id = 95,
    readonly name = 'Sample home',
  ) {
    this.token_key = `home-token-${id}`;
    this.config = sampleConfig(id);
    this.versions = Object.fromEntries(Object.keys(ID_FIELDS).map((type) => [type, 1]));
  }

  /** Adds a peer that sends the home's messages to the sockets in the home's room. */
  reportThrough(peer: Pick<Peer, 'push'>): void {
    this.peers.add(peer);
  }

  push(event: string, payload: unknown): void {
    for (const peer of this.peers) peer.push(event, { homeid: this.id, payload }, this.id);
  }

  /** Changes a device's states and reports them, as after a press on the wall switch. */
  change(devid: Id, states: States, reqid?: string): void {
    this.states.set(devid, { ...this.states.get(devid), ...states });
    this.log.unshift({
      _id: String(this.log.length),
      time: Math.floor(Date.now() / 1000),
      devid,
      states,
      deviceInfo: this.config.devices.find((device) => device.devid === devid),
    });
    this.reportStatus([{ type: 'devices', data: [this.statusOf(devid)] }], reqid);
  }

  isListening = (devid: Id): boolean => this.lessons.has(devid);

  /** Lets a blaster learn the button that it is waiting for, as if the user pressed that button on the old remote. */
  teach(devid: Id, irId: Id): void {
    const buttonId = this.lessons.get(devid);
    if (buttonId === undefined) throw new Error('The blaster listens to nothing');
    this.lessons.delete(devid);
    this.change(devid, { IrConfig: { irConfig: 'learn', buttonId, irId } });
  }

  /** Changes records and reports them, as after an edit on another phone. Records without an id are new. */
  edit(type: ConfigType, records: AnyRecord[], reqid?: string): void {
    const idField = ID_FIELDS[type];
    const held = this.config[type] as AnyRecord[];
    const changed = records.map((record) => {
      const index = held.findIndex((one) => one[idField] === record[idField]);
      if (index < 0) {
        this.created += 1;
        const added = { [idField]: String(this.created), ...record };
        held.push(added);
        return added;
      }
      held[index] = { ...held[index], ...record, ...withSections(held[index], record) };
      return held[index];
    });
    this.reportConfig('response', type, changed, reqid);
  }

  remove(type: ConfigType, ids: Id[], reqid?: string): void {
    const held = this.config[type] as AnyRecord[];
    const kept = held.filter((record) => !ids.includes(record[ID_FIELDS[type]] as Id));
    held.splice(0, held.length, ...kept);
    this.reportConfig('delete', type, ids, reqid);
  }

  /** Responds to the requests that hubs support as well as the cloud. Returns undefined for all others. */
  respond(path: string, envelope?: HomeEnvelope): Answer | undefined {
    const payload = envelope?.payload;
    if (!payload) return undefined;
    switch (path) {
      case '/home-config/get-list-config-by-home':
        return ok(payload.objects.map(({ type }) => ({ type, data: this.list(type) })));
      case '/device/get-status-devices': {
        const asked: Id[] = payload.objects[0].data;
        return ok((asked.length ? asked : [...this.states.keys()]).map((devid) => this.statusOf(devid)));
      }
      case '/home-config/push-config-to-thing':
        return this.configure(payload);
      case '/home-control/push-control-to-thing':
        return this.control(payload);
      default:
        return undefined;
    }
  }

  private list(type: string): unknown {
    return type === 'versions' ? this.versions : this.config[type as ConfigType];
  }

  private configure({ cmd, objects, reqid }: HcMessage): Answer {
    for (const object of objects) {
      const { type, data } = object;
      if (cmd === 'set') handleRadioCommands(this, object);
      if (cmd === 'post') this.edit(type as ConfigType, data, reqid);
      if (cmd === 'delete') this.remove(type as ConfigType, data, reqid);
    }
    return ok();
  }

  private control({ objects, reqid }: HcMessage): Answer {
    for (const { type, data, execution } of objects) {
      if (type === 'rules') this.run(data, reqid);
      else if (type === 'devices_wakeup') this.reportStatus([{ type, data }], reqid);
      else {
        const unknown = data.find((devid: Id) => !this.states.has(devid));
        if (unknown !== undefined) return refusal(404, `No device ${unknown}`);
        for (const devid of data) if (!this.listens(devid, execution)) this.obey(devid, execution, reqid);
      }
    }
    return ok();
  }

  /**
   * Handles the commands that start and stop learning a button. Returns whether it was one of these: a blaster reports
   * nothing until it has learned the button.
   */
  private listens(devid: Id, execution?: Execution): boolean {
    const { irConfig, buttonId } = mergeReportedStates(execution).IrConfig ?? {};
    if (irConfig === 'learn') this.lessons.set(devid, String(buttonId));
    if (irConfig === 'stop') this.lessons.delete(devid);
    return irConfig === 'learn' || irConfig === 'stop';
  }

  /** Executes a command on a device and reports the new states. */
  obey(devid: Id, execution: Execution = [], reqid?: string): void {
    const states = [execution]
      .flat()
      .map((step) => speakerStates(this, devid, step) ?? this.lockStates(step) ?? mergeReportedStates(step));
    this.change(devid, Object.assign({}, ...states), reqid);
  }

  /** Executes a command for a code of the door lock. Returns the result that the lock reports. */
  private lockStates({ command, params }: DeviceCommand): States | undefined {
    if (command !== 'PinCode') return undefined;
    const { act, userId, pinCode } = params as Record<string, unknown>;
    const slot = Number(userId);
    if (act === 'set') this.doorCodes.set(slot, String(pinCode));
    if (act === 'clear') this.doorCodes.delete(slot);
    const code = act === 'get' ? this.doorCodes.get(slot) : undefined;
    const status = act === 'get' && code === undefined ? 'unknown' : 'success';
    return { PinCode: { act, userId, status, pinCode: code } };
  }

  private run(ruleids: Id[], reqid?: string): void {
    const rules = this.config.rules.filter(({ ruleid }) => ruleids.includes(ruleid));
    for (const { devid, execution } of rules.flatMap(({ out }) => out?.devices ?? []))
      this.obey(devid, execution || []);
    this.reportStatus([{ type: 'rules', data: rules.map(({ ruleid }) => ({ ruleid, status: 1 })) }], reqid);
  }

  private statusOf(devid: Id) {
    return { devid, status: 1, states: this.states.get(devid) };
  }

  private reportStatus(objects: HcObject[], reqid?: string): void {
    if (this.reports) this.push('status', { cmd: 'status', objects, reqid });
  }

  private reportConfig(cmd: string, type: ConfigType, data: unknown[], reqid?: string): void {
    this.versions[type] += 1;
    const objects = [{ type, data, versions: this.versions[type] }];
    const report = () => this.push('config', { cmd, objects, reqid });
    if (this.reports && this.reportsAfterMs) setTimeout(report, this.reportsAfterMs);
    else if (this.reports) report();
  }
}

const mergeReportedStates = (execution: DeviceCommand | DeviceCommand[] = []): States =>
  Object.fromEntries([execution].flat().map(({ command, params }) => [command, params]));
