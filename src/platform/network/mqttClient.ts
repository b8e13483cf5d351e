import { randomUUID } from 'expo-crypto';
import { connect, type IClientOptions } from 'mqtt';
import type { Broker, BrokerAccess, BrokerEvents } from './mqttBroker.types';

const KEEP_ALIVE_SECONDS = 45;

/** Opens an MQTT connection, which doesn't reconnect by itself. Call this again to retry. */
export function connectMqttClient(
  access: BrokerAccess,
  { onConnected, onMessage, onLost }: BrokerEvents,
  createWebsocket?: IClientOptions['createWebsocket'],
): Broker {
  const clientId = randomUUID();
  const client = connect({
    ...access,
    clientId,
    protocol: 'wss',
    path: '/mqtt',
    keepalive: KEEP_ALIVE_SECONDS,
    reconnectPeriod: 0,
    queueQoSZero: false,
    timerVariant: 'native',
    forceNativeWebSocket: true,
    createWebsocket,
  });
  let isClosed = false;
  const handleLoss = (reason: string) => {
    if (isClosed) return;
    close();
    onLost(reason);
  };
  function close(): void {
    isClosed = true;
    client.end(!client.connected);
  }
  client.on('connect', () => {
    if (!isClosed) onConnected();
  });
  client.on('message', (topic, payload) => {
    if (!isClosed) onMessage(topic, payload.toString());
  });
  client.on('error', (error) => handleLoss(error.message));
  client.on('close', () => handleLoss('closed'));
  return {
    clientId,
    subscribe: (topic) => void client.subscribe(topic, { qos: 0 }),
    publish(topic, text) {
      if (isClosed || !client.connected) return false;
      client.publish(topic, text, { qos: 0, retain: false });
      return true;
    },
    close,
  };
}
