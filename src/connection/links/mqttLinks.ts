import { global, type HubMqttLink } from '@/handles/global';
import { brandConfig } from '@/platform/environment/brand';
import type { Manager } from '../manager.types';
import type { BrokerLink, LinkEvent } from '../mqtt/BrokerLink';

type Load = (raise: (event: LinkEvent, data?: unknown) => void) => Promise<BrokerLink>;

/** Returns a link that loads its code on first use, because few homes have such a hub. */
function loadedLater(load: Load): HubMqttLink {
  const callbacks: Record<string, (data?: unknown) => void> = {};
  let loading: Promise<BrokerLink> | undefined;
  let link: BrokerLink | undefined;
  let orders = 0;
  return {
    on: (event, callback) => {
      callbacks[event] = callback;
    },
    newConnect(hubIp, homeToken) {
      orders += 1;
      const order = orders;
      loading ??= load((event, data) => callbacks[event]?.(data));
      loading
        .then((loaded) => {
          link = loaded;
          if (order === orders) link.newConnect(hubIp, homeToken);
        })
        .catch(() => {
          loading = undefined;
        });
    },
    disconnect() {
      orders += 1;
      link?.disconnect();
    },
    sendData: (path, envelope) =>
      link?.sendData(path, envelope) ?? Promise.reject(new Error('The hub is out of reach')),
  };
}

/** Creates the links to first-generation hubs, which only Tavin has sold. */
export function makeMqttLinks(manager: Manager): void {
  if (brandConfig.isVesk) return;
  global.mqttSocket = loadedLater((raise) =>
    import('../mqtt').then(({ HcV1MqttClient }) => new HcV1MqttClient(manager, raise)),
  );
  global.mqttSocketV2 = loadedLater((raise) =>
    import('../mqtt').then(({ HcG1MqttClient }) => new HcG1MqttClient(manager, raise)),
  );
}
