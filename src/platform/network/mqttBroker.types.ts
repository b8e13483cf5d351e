export interface BrokerAccess {
  host: string;
  port: number;
  username: string;
  password: string;
}

export interface BrokerEvents {
  onConnected(): void;
  onMessage(topic: string, text: string): void;
  /** The connection has ended, or there never was one. Comes once, and nothing after it. */
  onLost(reason: string): void;
}

/** A connection to an MQTT broker in the home. It tells nothing any more once it is closed. */
export interface Broker {
  /** The broker knows this connection by it; a new one each time. */
  clientId: string;
  subscribe(topic: string): void;
  /** Whether it is on its way. */
  publish(topic: string, text: string): boolean;
  close(): void;
}

export type OpenBroker = (access: BrokerAccess, events: BrokerEvents) => Broker;
