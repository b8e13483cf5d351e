import { FakeMqttHub, type ReceivedMessage } from './fakeMqttHub';

// biome-ignore lint/suspicious/noExplicitAny: the hub's own records
type Row = Record<string, any>;

const MAC = '02:AA:00:00:00:01';
const TOKEN = 'link-token';

const ID_FIELDS: Row = { floor: 'floorid', room: 'roomid', group: 'groupid', rule: 'ruleid', ir: 'devkey' };
const VERSIONS: Row = {
  dev: 'devices',
  floor: 'floors',
  room: 'rooms',
  group: 'groups',
  rule: 'rules',
  ir: 'remotes',
};

/**
 * An HC v1 hub with a lamp, a dimmer, a floor and a scene, in the hub's own record format. Tests may add other lists.
 */
export class FakeHcV1Hub extends FakeMqttHub {
  readonly lists: Record<string, Row[]> = {
    dev: [
      {
        hc: MAC,
        devid: '6',
        net: 0,
        ord: '0',
        mac: '00:00:00:06',
        type: 1,
        name: 'Lamp',
        roomid: '1',
        shortcut_by_user: { 7: 1 },
      },
      {
        hc: MAC,
        devid: '1a2b',
        net: 1,
        ord: '1',
        mac: '00:11:1a:2b',
        type: 2,
        name: 'Dimmer',
        roomid: '1',
        shortcut_by_user: { 7: 1 },
      },
    ],
    floor: [{ floorid: 1, name: 'Ground floor' }],
    rule: [
      {
        ruleid: 5,
        name: 'Night',
        type: 1,
        enable: 0,
        in: {},
        out: {
          dev: [{ machc: MAC, devid: '6', net: 0, ord: '0', timer: 0, type: '1', val: { state: 'off' } }],
        },
        timeschedule: {},
        notify: {},
        isactiverule: 0,
      },
    ],
  };
  /** If true, the broker accepts connections, but logins get no response yet. */
  isStarting = false;
  /** If true, the hub stores an air conditioner's presets without the buttons that they belong to. */
  forgetsPresetKeys = false;
  readonly versions: Row = { devices: 3, floors: 3, rules: 3 };

  private constructor(
    private readonly homeToken: string,
    isForBrowsers?: boolean,
  ) {
    super(isForBrowsers);
  }

  static async startAt(ip: string, homeToken: string, isForBrowsers?: boolean): Promise<FakeHcV1Hub> {
    const hub = new FakeHcV1Hub(homeToken, isForBrowsers);
    await hub.start(`${ip}:1883`);
    return hub;
  }

  /** The commands that apps have sent, oldest first. Each is split into its JSON record and the text before that. */
  get commands(): [head: string, body: Row][] {
    return this.messages.map(({ message }) => {
      const text: string = message.str_cmd;
      const start = text.indexOf('{');
      return [text.slice(0, start), JSON.parse(text.slice(start, -'$end'.length))];
    });
  }

  /** Reports new states of a device, as after a press on the wall switch or after a command. */
  change(devid: string, val: Row, reqid?: string): void {
    const { hc, net, ord, type } = this.findDevice(devid);
    this.publishCommand('status', 'dev=stt', { dev: [{ machc: hc, devid, net, ord, type, val }] }, reqid);
  }

  private findDevice(devid: string): Row {
    return this.lists.dev.find((device) => device.devid === devid) as Row;
  }

  private publishCommand(channel: 'status' | 'config', head: string, body: Row, reqid?: string): void {
    const versions = this.versions[VERSIONS[head.split('=')[0]]];
    const str_cmd = `$${head}${JSON.stringify(body)}$end`;
    this.publish(`mobile/${TOKEN}/0/${channel}`, {
      reqid,
      str_cmd,
      ...(channel === 'config' && { versions }),
    });
  }

  /** Reports a whole list, as after a change by another user. */
  publishList(kind: string, reqid?: string): void {
    this.versions[VERSIONS[kind]] ??= 1;
    this.publishCommand(
      'config',
      `${kind}=sync`,
      { [kind === 'dev' ? 'dev' : 'lst']: this.lists[kind] },
      reqid,
    );
  }

  protected handleMessage({ topic, message }: ReceivedMessage): void {
    const [head, body] = this.commands.at(-1) ?? ['', {}];
    const { reqid, clientId } = message;
    if (topic === 'mobile/broadcast/login') {
      if (this.isStarting) return;
      const token = body.token_key === this.homeToken ? TOKEN : '';
      this.publish(`mobile/broadcast/loginres/${clientId}`, { token });
      return;
    }
    if (!/^mobile\/link-token\/\d+\/config$/.test(topic)) return;
    const [kind, command] = head.replace('$', '').split('=');
    if (head === '$db=getversionres') {
      const stale = Object.keys(this.lists).filter(
        (name) => body.lst[0][VERSIONS[name]] !== this.versions[VERSIONS[name]],
      );
      for (const name of stale) this.publishList(name);
    }
    if (head === '$dev=set') for (const { devid, val } of body.dev) this.change(devid, val, reqid);
    if (head === '$dev=learnmode')
      this.publishCommand(
        'status',
        'dev=learnmode',
        { ...body, status: 1, value: { dskKey: '12345' } },
        reqid,
      );
    if (head === '$rule=actv')
      this.publishCommand('status', 'rule=actvres', { ret: 0, lst: body.lst }, reqid);
    if (head === '$ir=add') this.storeRemoteKeys(body.lst, reqid);
    else if (head === '$irremote=add') this.storeRemote(body.lst[0], reqid);
    else if (kind in ID_FIELDS && command === 'add') this.storeRecords(kind, body.lst, reqid);
    if (kind in ID_FIELDS && command === 'del') this.deleteRecords(kind, body.lst, reqid);
  }

  private storeRecords(kind: string, records: Row[], reqid: string): void {
    const idField = ID_FIELDS[kind];
    this.versions[VERSIONS[kind]] += 1;
    const stored = records.map((record) => {
      const existing = this.lists[kind].find((one) => one[idField] === record[idField]);
      if (existing) return Object.assign(existing, record);
      const added = { ...record, [idField]: 100 + this.versions[VERSIONS[kind]] };
      this.lists[kind].push(added);
      return added;
    });
    this.publishCommand('config', `${kind}=addres`, kind === 'group' ? stored[0] : { lst: stored }, reqid);
  }

  private storeRemoteKeys(lst: Row[], reqid: string): void {
    const remote = this.lists.ir.find(({ devkey }) => String(devkey) === lst[0].devkey);
    const stored = this.forgetsPresetKeys ? lst.map(({ componentcode, ...key }) => key) : lst;
    Object.assign(remote ?? {}, { lst: stored });
    this.publishList('ir', reqid);
  }

  /** Responds with the record that the hub has created for a remote, which lacks most of the fields that were sent. */
  private storeRemote({ devid, net, ord, remoteid }: Row, reqid: string): void {
    const created = remoteid ? { remoteid } : { devid, net, ord, remoteid: 'new', type: 'IRV2' };
    this.publishCommand('config', 'irremote=addres', { machc: MAC, ...created }, reqid);
  }

  private deleteRecords(kind: string, records: Row[], reqid: string): void {
    const idField = ID_FIELDS[kind];
    this.versions[VERSIONS[kind]] += 1;
    const isDeleted = (existing: Row) => records.some((record) => record[idField] === existing[idField]);
    this.lists[kind] = this.lists[kind].filter((existing) => !isDeleted(existing));
    this.publishList(kind, reqid);
  }
}
