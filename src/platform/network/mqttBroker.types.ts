export interface BrokerAccess {
  host: string;
  port: number;
  username: string;
  password: string;
}

export interface BrokerEvents {
  onConnected(): void;
  onMessage(topic: string, text: string): void;
  /** Called once, when the connection has ended or couldn't be opened. No other event follows. */
  onLost(reason: string): void;
}

/** A connection to an MQTT broker in the home. Once it is closed, no events are fired. */
export interface Broker {
  /** The MQTT client id, a new one for each connection. */
  clientId: string;
  subscribe(topic: string): void;
  /** Returns whether the message was sent. */
  publish(topic: string, text: string): boolean;
  close(): void;
}

export type OpenBroker = (access: BrokerAccess, events: BrokerEvents) => Broker;
