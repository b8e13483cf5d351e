import type { OpenBroker } from './mqttBroker.types';
import { openClient } from './mqttClient';

/** A browser has no plain sockets: it reaches brokers that take WebSockets, with a certificate that it trusts. */
export const openBroker: OpenBroker = openClient;
