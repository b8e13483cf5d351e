import { navigation } from '@/handles/navigation';
import { Schema } from '@/platform/environment/brand';
import { getStore } from '@/store/storeHandle';
import { tabStacks } from './routeKeys';

/**
 * "tavin://tabbar/tab_5/playCamera?camera=7" opens the player in the settings tab with {camera: "7"}. Anyone can
 * make such a link, so it leads nowhere before sign-in.
 */
export function followLink(url: string): void {
  if (!url.startsWith(Schema) || !getStore()?.getState().config.token) return;
  const [path, query] = url.slice(Schema.length).split('?');
  const [container, tab, key] = path.split('/');
  if (container !== 'tabbar' || !tabStacks.find((stack) => stack.key === tab)?.keys.includes(key)) return;
  navigation.open(tab);
  navigation.open(key, Object.fromEntries(new URLSearchParams(query)));
}
