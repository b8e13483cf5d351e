import { navigation, setActivePane } from '@/handles/navigation';
import { Schema } from '@/platform/environment/brand';
import { getStore } from '@/store/storeHandle';

/**
 * Screens that links can open, each with the only parameter that a link can set. Everything else in a link is ignored,
 * because anyone can write one.
 */
const linkedScreens = [
  { key: 'playCamera', field: 'camera' },
  { key: 'updateFirmwareHC', field: 'home_id' },
] as const;

/**
 * Opens the screen of a link: "tavin://tabbar/tab_5/playCamera?camera=7" opens the player in the settings tab with
 * {camera: "7"}. Links do nothing before sign-in.
 */
export function openDeepLink(url: string): void {
  if (!url.startsWith(Schema) || !getStore()?.getState().config.token) return;
  const [path, query] = url.slice(Schema.length).split('?');
  const screen = linkedScreens.find(({ key }) => path === `tabbar/tab_5/${key}`);
  if (!screen) return;
  const value = new URLSearchParams(query).get(screen.field);
  // On tablets, the linked screen replaces the screens of its pane instead of opening on top of them. If they have
  // unsaved input, the app asks first.
  setActivePane(undefined);
  navigation.open('tab_5');
  navigation.open(screen.key, (value === null ? {} : { [screen.field]: value }) as never);
}
