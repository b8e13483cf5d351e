import type { HubMqttLink } from '@/handles/global';
import { settings } from '@/platform/environment/settings';
import { openBroker } from '@/platform/network/mqttBroker';
import type { Broker } from '@/platform/network/mqttBroker.types';
import { stripUnsafeKeys } from '@/platform/network/stripUnsafeKeys';
import { API_STATUS } from '@/store/protocol/endpoints';
import type { ApiResult, HcMessage, HomeEnvelope } from '@/store/types';
import type { Manager } from '../manager.types';

const USERNAME = 'local';
/** Default address of hubs. Tried in turn with the hub's last known address. */
const DEFAULT_HOST = '10.10.10.254';
const RETRY_MS = 10_000;

export const SENT_RESULT: ApiResult = { success: true, statusCode: 200, data: {} };
/** The hub's protocol has no command for the request. The cloud may be able to handle it. */
export const UNSUPPORTED_COMMAND: ApiResult = { success: false, statusCode: API_STATUS.UNSUPPORTED_COMMAND };

export type LinkEvent = 'connected' | 'error' | 'status' | 'config';
export type EmitLinkEvent = (event: LinkEvent, data?: unknown) => void;

/**
 * Base class of the connections to first-generation hubs, which run an MQTT broker in the home. Retries until
 * `disconnect`, at the hub's own address and the default one in turn.
 */
export abstract class BrokerLink implements Omit<HubMqttLink, 'on'> {
  protected broker?: Broker;
  protected homeToken = '';
  private hubIp = '';
  private useDefaultIp = true;
  private retryTimer?: ReturnType<typeof setTimeout>;

  constructor(
    protected readonly manager: Manager,
    protected readonly emit: EmitLinkEvent,
    private readonly port: number,
  ) {}

  protected abstract onConnected(broker: Broker): void;
  /** May throw if the message is malformed. The message is then dropped. */
  protected abstract onMessage(broker: Broker, topic: string, text: string): void;
  abstract sendData(path: string, envelope?: HomeEnvelope): Promise<ApiResult>;

  newConnect(hubIp: string, homeToken: string): void {
    this.hubIp = hubIp;
    this.homeToken = homeToken;
    this.connect(hubIp);
  }

  disconnect(): void {
    clearTimeout(this.retryTimer);
    this.broker?.close();
    this.broker = undefined;
  }

  protected connect(host: string): void {
    this.disconnect();
    this.open(host);
  }

  protected open(host: string): void {
    const options = { host, port: this.port, username: USERNAME, password: settings.hubBrokerPassword };
    const broker = openBroker(options, {
      onConnected: () => this.onConnected(broker),
      onMessage: (topic, text) => {
        try {
          this.onMessage(broker, topic, text);
        } catch {
          // Drops the malformed message.
        }
      },
      onLost: (reason) => this.scheduleRetry(reason),
    });
    this.broker = broker;
  }

  /** Raises an event with a message for the current home. */
  protected emitMessage(event: 'status' | 'config', payload: HcMessage | undefined): void {
    if (payload) this.emit(event, { homeid: this.manager._curentHomeId, payload: stripUnsafeKeys(payload) });
  }

  protected scheduleRetry(reason: string): void {
    this.broker = undefined;
    this.retryTimer = setTimeout(() => {
      const host = this.useDefaultIp ? DEFAULT_HOST : this.hubIp;
      this.useDefaultIp = !this.useDefaultIp;
      this.connect(host);
    }, RETRY_MS);
    this.emit('error', reason);
  }
}
