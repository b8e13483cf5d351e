import type { Broker } from '@/platform/network/mqttBroker.types';
import { API_CALL_TO_CONTROL } from '@/store/protocol/endpoints';
import { createMessage, createReqid } from '@/store/protocol/hcMessage';
import type { ApiResult, HcMessage, HcObject, HomeEnvelope } from '@/store/types';
import { unwrapVersions } from '../home/versions';
import type { Manager } from '../manager.types';
import { emitRemoteLog } from '../requests/debugLog';
import { BrokerLink, type EmitLinkEvent, SENT_RESULT } from './BrokerLink';

const PORT = 38883;
const LOGIN_RETRY_MS = 5000;
/** Used while the cloud is connected. The pause can be longer, because the app controls the home through the cloud. */
const LOGIN_RETRY_WITH_CLOUD_MS = 30_000;

const TYPES = [
  'users',
  'floors',
  'rooms',
  'rules',
  'cameras',
  'devices',
  'remotes',
  'groups',
  'home_params',
  'hcs',
];

type Channel = 'control' | 'config';

/**
 * The connection to a G1 hub. The names of its MQTT topics contain a secret, which is fetched over HTTPS with the
 * home's token.
 */
export class HcG1MqttClient extends BrokerLink {
  /** Marks this app's own messages, because the broker also delivers them to their sender. */
  private readonly source = createReqid();
  private localSecret = '';
  private loginRetryTimer?: ReturnType<typeof setTimeout>;
  /** Grows with every connection attempt, so that a late response to an earlier login is ignored. */
  private attempts = 0;

  constructor(manager: Manager, emit: EmitLinkEvent) {
    super(manager, emit, PORT);
  }

  override disconnect(): void {
    this.attempts += 1;
    clearTimeout(this.loginRetryTimer);
    super.disconnect();
  }

  protected override connect(host: string): void {
    this.disconnect();
    void this.loginLocal(host);
  }

  private async loginLocal(host: string): Promise<void> {
    const attempt = this.attempts;
    const secret = await this.fetchSecret();
    if (attempt !== this.attempts) return;
    if (secret) {
      this.localSecret = secret;
      this.open(host);
      return;
    }
    const pause = this.manager._isConnectedSocketSever ? LOGIN_RETRY_WITH_CLOUD_MS : LOGIN_RETRY_MS;
    this.loginRetryTimer = setTimeout(() => this.loginLocal(host), pause);
  }

  private async fetchSecret(): Promise<string | undefined> {
    const { data: login } = await this.manager.loginLocalHCG1(true);
    if (!login?.token) return undefined;
    const { data } = await this.manager.authenLocalHCG1(login.token);
    return data?.local_secret;
  }

  protected onConnected(broker: Broker): void {
    this.emit('connected');
    broker.subscribe(`client/mobile/${this.localSecret}/+`);
    this.sendRequest('control', 'get', { type: 'devices_status', data: [] });
    this.sendRequest('config', 'get', { type: 'versions', data: TYPES });
    const zeroVersions = Object.fromEntries(TYPES.map((type) => [type, 0]));
    this.sendRequest('config', 'post', { type: 'versions', data: [zeroVersions] });
  }

  protected onMessage(_broker: Broker, topic: string, text: string): void {
    const message: HcMessage & { source?: string } = JSON.parse(text);
    if (message.source === this.source) return;
    const event = (['status', 'config'] as const).find((name) => topic === this.getTopic(name));
    if (!event) return;
    this.emitMessage(event, message);
    if (event === 'config' && message.cmd === 'response') void this.requestVersion(message);
  }

  /** Resolves when the request has been sent. The hub's response arrives as a separate message. */
  async sendData(path: string, envelope?: HomeEnvelope): Promise<ApiResult> {
    const payload = { url: path, data: envelope, timeout: '', time: new Date().toISOString() };
    emitRemoteLog('call_api', { method: 'MQTTV2::SendData', payload });
    if (!envelope?.payload) throw new Error(`${path} has nothing for the hub`);
    if (!this.send(API_CALL_TO_CONTROL[path] ? 'control' : 'config', envelope.payload))
      throw new Error('The hub is out of reach');
    return SENT_RESULT;
  }

  /** Compares the hub's versions with the phone's and reports those that differ, so that the hub sends these lists. */
  private async requestVersion({ objects }: HcMessage): Promise<void> {
    const { _localData, _currentUserid, _curentHomeId } = this.manager;
    for (const { type, data } of objects) {
      if (type !== 'versions') continue;
      const { versions } = await _localData.restoreHomes(_currentUserid, _curentHomeId);
      const hubVersions = data?.[0];
      if (!versions || !hubVersions) continue;
      const cachedVersions = unwrapVersions(versions.data);
      const differingTypes = TYPES.filter((name) => cachedVersions[name] !== hubVersions[name]);
      const report = Object.fromEntries(differingTypes.map((name) => [name, cachedVersions[name]]));
      if (differingTypes.length > 0) this.sendRequest('config', 'post', { type: 'versions', data: [report] });
    }
  }

  private sendRequest(channel: Channel, cmd: string, object: HcObject): void {
    this.send(channel, createMessage(cmd, object, createReqid()));
  }

  private send(channel: Channel, message: HcMessage): boolean {
    return !!this.broker?.publish(
      this.getTopic(channel),
      JSON.stringify({ ...message, source: this.source }),
    );
  }

  private getTopic = (name: Channel | 'status'): string => `client/mobile/${this.localSecret}/${name}`;
}
