import type { ApiResult, HomeEnvelope } from '@/store/types';

/** "status" and "config" bring a hub message; the others are notices of the link itself. */
export type MqttLinkEvent = 'connected' | 'error' | 'status' | 'config';

/**
 * A local link to a first-generation hub. One client per hub generation serves the whole run: it is connected
 * anew for each home and tells everything through its callbacks.
 */
export interface MqttLink {
  /** Starts connecting to the hub's broker; "connected" or "error" tells how it went. */
  newConnect(hubIp: string, homeToken: string): void;
  /** Replaces the event's earlier callback. */
  on(event: MqttLinkEvent, callback: (message: HomeEnvelope) => void): void;
  disconnect(): void;
  /** Sends the envelope's hub message and succeeds at once; the hub's answer comes as an event. */
  sendData(path: string, envelope: HomeEnvelope, token?: string, apiKey?: string): Promise<ApiResult>;
}
