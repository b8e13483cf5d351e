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
import { handleSpeakerCommand } from './fakeSpeakers';
import { type Answer, createRefusal, ok, type Peer } from './peer';
import { createSampleConfig, createSampleStates, type HomeConfig } from './sampleHome';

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
function mergeCameraConfig(
  { config: storedConfig }: AnyRecord,
  { config: changedConfig }: AnyRecord,
): AnyRecord {
  if (!storedConfig || !changedConfig) return {};
  const groups = Object.entries(changedConfig).map(([group, sections]) => [
    group,
    { ...(storedConfig as Record<string, object>)[group], ...sections },
  ]);
  return { config: { ...storedConfig, ...Object.fromEntries(groups) } };
}

/** A home's data, as its hubs store it. The fake cloud and a fake hub can share it, so that both report changes. */
export class FakeHome {
  readonly token_key: string;
  readonly config: HomeConfig;
  readonly states = createSampleStates();
  /** Details that a user has entered, such as the address. */
  details: Partial<HomeRecord> = {};
  readonly versions: Record<string, number>;
  /** Codes of the door lock, by user number. */
  readonly doorCodes = new Map<number, string>();
  /** Log of the states that devices have reported, newest first. */
  readonly log: { _id: string; time: number; devid: Id; states: States; deviceInfo: unknown }[] = [];
  /** If false, the hub accepts commands but never reports their results. */
  isReporting = true;
  /** Delay before a change of the configuration is reported. */
  reportDelayMs = 0;
  /** The button that each IR blaster is about to learn, by the blaster's id. */
  private readonly learningButtons = new Map<Id, Id>();
  private readonly peers = new Set<Pick<Peer, 'push'>>();
  private lastCreatedId = 100;

  constructor(
    readonly id: Id = 95,
    readonly name = 'Sample home',
  ) {
    this.token_key = `home-token-${id}`;
    this.config = createSampleConfig(id);
    this.versions = Object.fromEntries(Object.keys(ID_FIELDS).map((type) => [type, 1]));
  }

  /** Adds a fake cloud or hub that sends the home's messages to all sockets that have joined the home. */
  addPeer(peer: Pick<Peer, 'push'>): void {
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
    this.reportStatus([{ type: 'devices', data: [this.getStatus(devid)] }], reqid);
  }

  isLearning = (devid: Id): boolean => this.learningButtons.has(devid);

  /** Lets a blaster learn the button that it is waiting for, as if the user pressed that button on the old remote. */
  learnButton(devid: Id, irId: Id): void {
    const buttonId = this.learningButtons.get(devid);
    if (buttonId === undefined) throw new Error('The blaster is not learning a button');
    this.learningButtons.delete(devid);
    this.change(devid, { IrConfig: { irConfig: 'learn', buttonId, irId } });
  }

  /** Changes records and reports them, as after an edit on another phone. Records without an id are new. */
  edit(type: ConfigType, records: AnyRecord[], reqid?: string): void {
    const idField = ID_FIELDS[type];
    const storedRecords = this.config[type] as AnyRecord[];
    const changed = records.map((record) => {
      const index = storedRecords.findIndex((one) => one[idField] === record[idField]);
      if (index < 0) {
        this.lastCreatedId += 1;
        const added = { [idField]: String(this.lastCreatedId), ...record };
        storedRecords.push(added);
        return added;
      }
      storedRecords[index] = {
        ...storedRecords[index],
        ...record,
        ...mergeCameraConfig(storedRecords[index], record),
      };
      return storedRecords[index];
    });
    this.reportConfig('response', type, changed, reqid);
  }

  remove(type: ConfigType, ids: Id[], reqid?: string): void {
    const storedRecords = this.config[type] as AnyRecord[];
    const remainingRecords = storedRecords.filter((record) => !ids.includes(record[ID_FIELDS[type]] as Id));
    storedRecords.splice(0, storedRecords.length, ...remainingRecords);
    this.reportConfig('delete', type, ids, reqid);
  }

  /** Responds to requests that both hubs and the cloud support. Returns undefined for all others. */
  respond(path: string, envelope?: HomeEnvelope): Answer | undefined {
    const payload = envelope?.payload;
    if (!payload) return undefined;
    switch (path) {
      case '/home-config/get-list-config-by-home':
        return ok(payload.objects.map(({ type }) => ({ type, data: this.getList(type) })));
      case '/device/get-status-devices': {
        const requestedIds: Id[] = payload.objects[0].data;
        return ok(
          (requestedIds.length ? requestedIds : [...this.states.keys()]).map((devid) =>
            this.getStatus(devid),
          ),
        );
      }
      case '/home-config/push-config-to-thing':
        return this.configure(payload);
      case '/home-control/push-control-to-thing':
        return this.control(payload);
      default:
        return undefined;
    }
  }

  private getList(type: string): unknown {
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
      if (type === 'rules') this.runRules(data, reqid);
      else if (type === 'devices_wakeup') this.reportStatus([{ type, data }], reqid);
      else {
        const unknownId = data.find((devid: Id) => !this.states.has(devid));
        if (unknownId !== undefined) return createRefusal(404, `No device ${unknownId}`);
        for (const devid of data)
          if (!this.handleLearnCommand(devid, execution)) this.execute(devid, execution, reqid);
      }
    }
    return ok();
  }

  /**
   * Makes an IR blaster start or stop learning a button. Returns false for all other commands. Unlike `execute`, it
   * reports no state, because a blaster reports nothing until it has learned the button.
   */
  private handleLearnCommand(devid: Id, execution?: Execution): boolean {
    const { irConfig, buttonId } = mergeReportedStates(execution).IrConfig ?? {};
    if (irConfig === 'learn') this.learningButtons.set(devid, String(buttonId));
    if (irConfig === 'stop') this.learningButtons.delete(devid);
    return irConfig === 'learn' || irConfig === 'stop';
  }

  /** Executes a command on a device and reports the new states. */
  execute(devid: Id, execution: Execution = [], reqid?: string): void {
    const states = [execution]
      .flat()
      .map(
        (step) =>
          handleSpeakerCommand(this, devid, step) ??
          this.handleDoorCodeCommand(step) ??
          mergeReportedStates(step),
      );
    this.change(devid, Object.assign({}, ...states), reqid);
  }

  /** Executes a command for a code of the door lock. Returns the result that the lock reports. */
  private handleDoorCodeCommand({ command, params }: DeviceCommand): States | undefined {
    if (command !== 'PinCode') return undefined;
    const { act, userId, pinCode } = params as Record<string, unknown>;
    const slot = Number(userId);
    if (act === 'set') this.doorCodes.set(slot, String(pinCode));
    if (act === 'clear') this.doorCodes.delete(slot);
    const code = act === 'get' ? this.doorCodes.get(slot) : undefined;
    const status = act === 'get' && code === undefined ? 'unknown' : 'success';
    return { PinCode: { act, userId, status, pinCode: code } };
  }

  private runRules(ruleids: Id[], reqid?: string): void {
    const rules = this.config.rules.filter(({ ruleid }) => ruleids.includes(ruleid));
    for (const { devid, execution } of rules.flatMap(({ out }) => out?.devices ?? []))
      this.execute(devid, execution || []);
    this.reportStatus([{ type: 'rules', data: rules.map(({ ruleid }) => ({ ruleid, status: 1 })) }], reqid);
  }

  private getStatus(devid: Id) {
    return { devid, status: 1, states: this.states.get(devid) };
  }

  private reportStatus(objects: HcObject[], reqid?: string): void {
    if (this.isReporting) this.push('status', { cmd: 'status', objects, reqid });
  }

  private reportConfig(cmd: string, type: ConfigType, data: unknown[], reqid?: string): void {
    this.versions[type] += 1;
    const objects = [{ type, data, versions: this.versions[type] }];
    const report = () => this.push('config', { cmd, objects, reqid });
    if (this.isReporting && this.reportDelayMs) setTimeout(report, this.reportDelayMs);
    else if (this.isReporting) report();
  }
}

const mergeReportedStates = (execution: DeviceCommand | DeviceCommand[] = []): States =>
  Object.fromEntries([execution].flat().map(({ command, params }) => [command, params]));
