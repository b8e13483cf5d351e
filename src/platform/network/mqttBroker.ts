import TcpSockets from 'react-native-tcp-socket';
import type { BrokerAccess, OpenBroker } from './mqttBroker.types';
import { connectMqttClient } from './mqttClient';

/** Android opens only two connections at a time, so an unreachable hub would keep others waiting. */
const CONNECT_TIMEOUT_MS = 5000;

/** A TLS socket with the interface of a WebSocket, because the MQTT client supports no other transport in an app. */
class TlsChannel {
  readonly OPEN = 1;
  readyState = 0;
  bufferedAmount = 0;
  onopen?: () => void;
  onclose?: () => void;
  onerror?: (error: unknown) => void;
  onmessage?: (event: { data: ArrayBuffer }) => void;
  private readonly socket;
  private isClosed = false;

  constructor({ host, port }: BrokerAccess) {
    // Hubs have self-signed certificates.
    const options = { host, port, rejectUnauthorized: false, connectTimeout: CONNECT_TIMEOUT_MS };
    this.socket = TcpSockets.connectTLS(options, () => {
      this.readyState = this.OPEN;
      if (this.isClosed) this.close();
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

  /** Waits until the socket is open, because destroying it earlier crashes the app on Android. */
  close(): void {
    this.isClosed = true;
    if (this.readyState === this.OPEN) this.socket.destroy();
  }
}

export const openBroker: OpenBroker = (access, events) =>
  connectMqttClient(access, events, () => new TlsChannel(access));
