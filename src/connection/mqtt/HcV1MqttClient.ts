import { NO_RESPONSE_STATUS } from '@/handles/feedback';
import type { Broker } from '@/platform/network/mqttBroker.types';
import { withSentChanges } from '@/store/edits/sentChanges';
import { createMessage } from '@/store/protocol/hcMessage';
import { maskSecrets } from '@/store/services/logs/mask';
import { globalApp } from '@/store/services/logs/remoteLog';
import type { HomeConfigState } from '@/store/slices/homeConfig';
import type { ApiResult, HcMessage, HomeEnvelope, Id, RemoteRecord, RuleRecord } from '@/store/types';
import { isAboutNewerHub } from '../home/newerHubs';
import { unwrapVersions } from '../home/versions';
import type { Manager } from '../manager.types';
import { emitRemoteLog } from '../requests/debugLog';
import { BrokerLink, type EmitLinkEvent, SENT_RESULT, UNSUPPORTED_COMMAND } from './BrokerLink';
import { PartialResponseMerger } from './PartialResponseMerger';
import {
  configV1ToV2,
  configV2ToV1,
  controlV2ToV1,
  convertV2ToV2,
  statusV1ToV2,
  type V1Message,
  writeFrame,
} from './v1Converter';

const PORT = 1883;
/**
 * Timeout of the login. While a hub starts, the app can already connect to its broker, but nothing answers the login.
 */
const LOGIN_TIMEOUT_MS = 10_000;
const REPORTED_TYPES = [
  'cameras',
  'devices',
  'floors',
  'groups',
  'hcs',
  'remotes',
  'rooms',
  'rules',
  'users',
];
const CONTROL_TYPES = ['devices', 'groups', 'rules', 'devices_wakeup', 'learn_mode', 'advanced'];

const NOT_SENT: ApiResult = { success: false, statusCode: NO_RESPONSE_STATUS };

/**
 * The connection to an HC v1 hub. It logs in with the home's token over a topic that all phones share, and gets a token
 * for its own topics.
 */
export class HcV1MqttClient extends BrokerLink {
  /** The token of the current connection, once the hub has answered the login. */
  private linkToken = '';
  private loginTimer?: ReturnType<typeof setTimeout>;
  private readonly responseMerger = new PartialResponseMerger();

  constructor(manager: Manager, emit: EmitLinkEvent) {
    super(manager, emit, PORT);
  }

  override disconnect(): void {
    clearTimeout(this.loginTimer);
    super.disconnect();
  }

  protected override open(host: string): void {
    this.linkToken = '';
    logEvent('connecting');
    super.open(host);
    logEvent(`connecting_to_host:${host}`);
  }

  protected onConnected(broker: Broker): void {
    const { clientId } = broker;
    logEvent('login_to_hc');
    broker.subscribe(getLoginResponseTopic(broker));
    const reqid = this.manager.generateReqid();
    const str_cmd = writeFrame('mau=login', { token_key: this.homeToken });
    broker.publish('mobile/broadcast/login', JSON.stringify({ reqid, clientId, str_cmd }));
    logEvent('sendLoginHC:', { reqid, clientId });
    this.loginTimer = setTimeout(() => {
      broker.close();
      this.scheduleRetry('no answer to the login');
    }, LOGIN_TIMEOUT_MS);
  }

  protected onMessage(broker: Broker, topic: string, text: string): void {
    const message = JSON.parse(text);
    if (topic === getLoginResponseTopic(broker)) {
      logEvent('onMessageArrived:', { topic });
      if (message.token) this.onLogin(broker, message.token);
      return;
    }
    const event = (['status', 'config'] as const).find(
      (name) => topic === `mobile/${this.linkToken}/0/${name}`,
    );
    if (!this.linkToken || !event) return;
    const translated =
      event === 'status' ? statusV1ToV2(message) : configV1ToV2(message, this.getKnownRemotes(message));
    const payload = translated && this.responseMerger.completeResponse(translated);
    logEvent('onMessageArrived:', { topic: event, payload });
    this.emitMessage(event, payload);
  }

  protected override scheduleRetry(reason: string): void {
    clearTimeout(this.loginTimer);
    logEvent('onConnectError:', { reason });
    super.scheduleRetry(reason);
  }

  /** Resolves when the request has been sent. The hub's response arrives as a separate message. */
  async sendData(_path: string, envelope?: HomeEnvelope): Promise<ApiResult> {
    const payload = envelope?.payload;
    const message = payload?.objects?.[0] && this.isForHub(payload) && this.translate(payload);
    if (!message) return UNSUPPORTED_COMMAND;
    if (!this.send(message)) return NOT_SENT;
    this.responseMerger.trackRequest(payload);
    return SENT_RESULT;
  }

  private getKnownRemotes({ reqid }: V1Message): Partial<RemoteRecord>[] {
    return [...this.responseMerger.getSentRecords(reqid), ...this.getWholeList('remotes')];
  }

  private onLogin(broker: Broker, linkToken: string): void {
    clearTimeout(this.loginTimer);
    this.linkToken = linkToken;
    broker.subscribe(`mobile/${linkToken}/0/#`);
    this.emit('connected');
    void this.sendVersion(broker);
  }

  /**
   * Returns the home, including changes of rules that the hub hasn't reported yet. The next request contains whole
   * rules, so it would otherwise undo these changes.
   */
  private getLatestHome(): HomeConfigState {
    return withSentChanges(this.manager.getStore().getState(), ['rules']).homeConfig;
  }

  /**
   * Returns the home with all devices, even those that the user may not see. Without these, saving a rule would remove
   * its actions for them.
   */
  private getHomeForRules(): HomeConfigState {
    return { ...this.getLatestHome(), devices: this.getWholeList('devices') };
  }

  /** Returns all devices or remotes of the home, even those that the user may not see. */
  private getWholeList<Type extends 'devices' | 'remotes'>(type: Type): HomeConfigState[Type] {
    const { _localData, _currentUserid, _curentHomeId } = this.manager;
    const cachedList = _localData.getCachedList(_currentUserid, _curentHomeId, type);
    return cachedList ?? this.manager.getStore().getState().homeConfig[type];
  }

  /**
   * Returns false if the request concerns a newer hub, which only the cloud can reach. A request for rules may contain
   * only their ids, so the devices in these rules are checked as well.
   */
  private isForHub({ objects }: HcMessage): boolean {
    const [{ type, data }] = objects;
    const { rules } = this.getLatestHome();
    const isRequested = ({ ruleid }: RuleRecord) =>
      data.some(
        (item: Id | RuleRecord) => String(typeof item === 'object' ? item.ruleid : item) === String(ruleid),
      );
    return !isAboutNewerHub(this.manager, [objects, type === 'rules' && rules.filter(isRequested)]);
  }

  private translate(request: HcMessage): V1Message | undefined {
    const { cmd, objects } = request;
    const [{ type, data }] = objects;
    if (cmd === 'get' && type === 'versions') return this.createFullListRequest(data);
    const savesRules = type === 'rules' && cmd !== 'set';
    const complete = convertV2ToV2(request, savesRules ? this.getHomeForRules() : this.getLatestHome());
    return cmd === 'set' && CONTROL_TYPES.includes(type) ? controlV2ToV1(complete) : configV2ToV1(complete);
  }

  /**
   * Creates a request for whole lists. It contains 0 as the phone's version of each list, because hubs send only lists
   * that are outdated on the phone.
   */
  private createFullListRequest(types: string[]): V1Message {
    const zeroVersions = Object.fromEntries(types.map((type) => [type, 0]));
    return {
      reqid: this.manager.generateReqid(),
      str_cmd: writeFrame('db=getversionres', { lst: [zeroVersions] }),
    };
  }

  private async sendVersion(broker: Broker): Promise<void> {
    const { _localData, _currentUserid, _curentHomeId } = this.manager;
    const { versions } = await _localData.restoreHomes(_currentUserid, _curentHomeId);
    const cachedVersions = unwrapVersions(versions?.data);
    const record = Object.fromEntries(REPORTED_TYPES.map((type) => [type, cachedVersions[type]]));
    const report = configV2ToV1(createMessage('response', { type: 'versions', data: [record] }, 'string'));
    if (report && broker === this.broker) this.send(report);
  }

  private send(message: V1Message): boolean {
    const topic = `mobile/${this.linkToken}/${this.manager._currentUserid}/config`;
    return this.linkToken !== '' && !!this.broker?.publish(topic, JSON.stringify(message));
  }
}

const getLoginResponseTopic = ({ clientId }: Broker): string => `mobile/broadcast/loginres/${clientId}`;

/** Writes to the remote log. Don't pass topic names that contain the connection's token. */
function logEvent(title: string, details?: object): void {
  if (!globalApp.customLog?.enableLog) return;
  const text = details ? JSON.stringify(maskSecrets(details)) : '';
  emitRemoteLog('socket', { data: { title: `SOCKET_MQTT::${title}${text}` } });
}
