import { global, type HubMqttLink } from '@/handles/global';
import { brandConfig } from '@/platform/environment/brand';
import type { Manager } from '../manager.types';
import type { BrokerLink, LinkEvent } from '../mqtt/BrokerLink';

type LoadLink = (emit: (event: LinkEvent, data?: unknown) => void) => Promise<BrokerLink>;

/** Returns a link that loads its code on first use, because few homes have a first-generation hub. */
function createLazyLink(load: LoadLink): HubMqttLink {
  const callbacks: Record<string, (data?: unknown) => void> = {};
  let loading: Promise<BrokerLink> | undefined;
  let link: BrokerLink | undefined;
  let callCount = 0;
  return {
    on: (event, callback) => {
      callbacks[event] = callback;
    },
    newConnect(hubIp, homeToken) {
      callCount += 1;
      const call = callCount;
      loading ??= load((event, data) => callbacks[event]?.(data));
      loading
        .then((loaded) => {
          link = loaded;
          if (call === callCount) link.newConnect(hubIp, homeToken);
        })
        .catch(() => {
          loading = undefined;
        });
    },
    disconnect() {
      callCount += 1;
      link?.disconnect();
    },
    sendData: (path, envelope) =>
      link?.sendData(path, envelope) ?? Promise.reject(new Error('The hub is out of reach')),
  };
}

/** Creates the links to first-generation hubs. Only the Tavin brand has sold such hubs. */
export function makeMqttLinks(manager: Manager): void {
  if (brandConfig.isVesk) return;
  global.mqttSocket = createLazyLink((emit) =>
    import('../mqtt').then(({ HcV1MqttClient }) => new HcV1MqttClient(manager, emit)),
  );
  global.mqttSocketV2 = createLazyLink((emit) =>
    import('../mqtt').then(({ HcG1MqttClient }) => new HcG1MqttClient(manager, emit)),
  );
}
