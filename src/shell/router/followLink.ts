import { navigation, type RouteKey } from '@/handles/navigation';
import { Schema } from '@/platform/environment/brand';
import { getStore } from '@/store/storeHandle';
import { phoneRoutes } from './routes/phoneRoutes';

/** What screens take from links. Anything else in a link is dropped: anyone can write one. */
const takenFromLinks: Partial<Record<RouteKey, string[]>> = {
  playCamera: ['camera'],
  updateFirmwareHC: ['home_id'],
};

/**
 * "tavin://tabbar/tab_5/playCamera?camera=7" opens the player in the settings tab with {camera: "7"}. A link leads
 * nowhere before sign-in.
 */
export function followLink(url: string): void {
  if (!url.startsWith(Schema) || !getStore()?.getState().config.token) return;
  const [path, query] = url.slice(Schema.length).split('?');
  const [container, tabName, name] = path.split('/');
  const tab = phoneRoutes.tabStacks.find(({ key }) => key === tabName);
  const key = tab?.keys.find((known) => known === name);
  if (container !== 'tabbar' || !tab || !key) return;
  const taken = [...new URLSearchParams(query)].filter(([field]) => takenFromLinks[key]?.includes(field));
  navigation.open(tab.key);
  navigation.open(key, Object.fromEntries(taken) as never);
}
