import type { OpenBroker } from './mqttBroker.types';
import { connectMqttClient } from './mqttClient';

/**
 * A browser has no plain sockets. It can reach only brokers that accept WebSockets and have a certificate it trusts.
 */
export const openBroker: OpenBroker = connectMqttClient;
