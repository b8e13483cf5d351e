import TcpSockets from 'react-native-tcp-socket';
import type { BrokerAccess, OpenBroker } from './mqttBroker.types';
import { openClient } from './mqttClient';

/** Android opens two links at a time: one that waits for a hub out of reach keeps others waiting. */
const CONNECT_TIMEOUT_MS = 5000;

/** A TLS connection that the MQTT client takes for a WebSocket: it knows of no other way out of an app. */
class TlsChannel {
  readonly OPEN = 1;
  readyState = 0;
  bufferedAmount = 0;
  onopen?: () => void;
  onclose?: () => void;
  onerror?: (error: unknown) => void;
  onmessage?: (event: { data: ArrayBuffer }) => void;
  private readonly socket;
  private isOver = false;

  constructor({ host, port }: BrokerAccess) {
    // Hubs sign their certificates themselves.
    const options = { host, port, rejectUnauthorized: false, connectTimeout: CONNECT_TIMEOUT_MS };
    this.socket = TcpSockets.connectTLS(options, () => {
      this.readyState = this.OPEN;
      if (this.isOver) this.close();
      else this.onopen?.();
    });
    this.socket.on('data', (chunk) => {
      this.onmessage?.({ data: new Uint8Array(chunk as Buffer).buffer });
    });
    this.socket.on('error', (error) => this.onerror?.(error));
    this.socket.on('close', () => this.onclose?.());
  }

  send(chunk: Uint8Array): void {
    this.socket.write(chunk);
  }

  /** On Android it would end the app to close a socket that is still waiting to be opened. */
  close(): void {
    this.isOver = true;
    if (this.readyState === this.OPEN) this.socket.destroy();
  }
}

export const openBroker: OpenBroker = (access, events) =>
  openClient(access, events, () => new TlsChannel(access));
