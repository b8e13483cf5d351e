import { navigation, turnTo } from '@/handles/navigation';
import { Schema } from '@/platform/environment/brand';
import { getStore } from '@/store/storeHandle';

/** What links open, each with what it takes from one. The rest is dropped: anyone can write a link. */
const linkedScreens = [
  { key: 'playCamera', field: 'camera' },
  { key: 'updateFirmwareHC', field: 'home_id' },
] as const;

/**
 * "tavin://tabbar/tab_5/playCamera?camera=7" opens the player in the settings tab with {camera: "7"}. A link leads
 * nowhere before sign-in.
 */
export function followLink(url: string): void {
  if (!url.startsWith(Schema) || !getStore()?.getState().config.token) return;
  const [path, query] = url.slice(Schema.length).split('?');
  const screen = linkedScreens.find(({ key }) => path === `tabbar/tab_5/${key}`);
  if (!screen) return;
  const value = new URLSearchParams(query).get(screen.field);
  // No screen of a pane has asked for it: what was typed there goes only after a question.
  turnTo(undefined);
  navigation.open('tab_5');
  navigation.open(screen.key, (value === null ? {} : { [screen.field]: value }) as never);
}
