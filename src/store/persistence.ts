import type { Reducer } from 'redux';
import { browserTabs } from '@/platform/storage/browserTabs';
import { credentials } from '@/platform/storage/credentials';
import { decryptText, encryptText } from '@/platform/storage/encryption';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { updates } from '@/platform/updates';
import { setStringsLanguage } from '@/strings';
import type { AppAction } from './appAction';
import { getOtherTabChanges, getSettingsToStore } from './otherTab';
import { parseHomes, parseProfile } from './protocol/recordParsers';
import type { RootState } from './rootState';
import { storedOrDefault } from './services/storedOrDefault';
import { type ConfigState, configInitial } from './slices/config';
import type { AppStore } from './storeHandle';

const DOCUMENT = 'configReducer';
const PASSWORD = 'account-password';
const REHYDRATE = 'persist/REHYDRATE';
const OTHER_TAB = 'persist/OTHER_TAB';

/** Wraps a reducer so that it also applies restored settings and changes from other browser tabs. */
export const withRestore =
  (reducer: Reducer<RootState, AppAction>): Reducer<RootState, AppAction> =>
  (state, action) => {
    const next = reducer(state, action);
    if (action.type === OTHER_TAB) return { ...next, config: { ...next.config, ...action.payload } };
    if (action.type !== REHYDRATE || !action.payload) return next;
    return { ...next, config: restore(next.config, action.payload) };
  };

/** Settings that have changed since the app started take precedence over stored ones. */
function restore(current: ConfigState, stored: Partial<ConfigState>): ConfigState {
  const unchanged = Object.entries(stored).filter(
    ([field]) => current[field as keyof ConfigState] === configInitial[field as keyof ConfigState],
  );
  return { ...current, ...Object.fromEntries(unchanged) };
}

/**
 * Loads the stored settings into the store. From then on, stores every change and applies changes from other browser
 * tabs. The account's password is kept only in the credential store; other secrets are encrypted inside the stored
 * document.
 */
export async function persistConfig(store: AppStore, onRehydrated?: () => void): Promise<void> {
  /** The stored settings as this tab last read or wrote them. Undefined if the storage couldn't be read. */
  let stored: { text: string | null; config?: ConfigState } | undefined;
  const fetchSettings = async (): Promise<void> => {
    const text = await readDocument();
    const config = text === UNREADABLE ? text : await readSettings(text);
    if (text === UNREADABLE || config === UNREADABLE) return;
    stored = { text, config };
    store.dispatch({ type: REHYDRATE, payload: config && keepTabHome(config) });
  };
  await fetchSettings();
  if (!stored) store.dispatch({ type: REHYDRATE, payload: undefined });

  /** This tab's settings as last written. */
  let lastWritten = stored?.config;
  const write = async (own: ConfigState): Promise<void> => {
    const config = getSettingsToStore(own, lastWritten, stored?.config);
    const { password } = config.user;
    if (password !== (stored?.config?.user.password ?? ''))
      await (password ? credentials.set(PASSWORD, password) : credentials.remove(PASSWORD));
    const text = await writeDocument(config);
    if (!(await keyValueStore.set(DOCUMENT, text))) return;
    stored = { text, config };
    lastWritten = own;
  };

  // The last saved settings. If the storage couldn't be read, the current settings count as saved, because writing them
  // would overwrite the stored ones.
  let saved = stored ? undefined : store.getState().config;
  let isSaving = false;
  let isRestarting = false;

  const applyOtherTabChanges = async (): Promise<void> => {
    const text = await readDocument();
    if (text === UNREADABLE || text === stored?.text || isRestarting) return;
    const config = await readSettings(text);
    if (!config || config === UNREADABLE) return;
    const own = store.getState().config;
    const changes = getOtherTabChanges(own, stored?.config ?? own, config);
    stored = { text, config };
    if (!changes) {
      isRestarting = true;
      await updates.restart();
      return;
    }
    if (Object.keys(changes).length === 0) return;
    if (changes.language) setStringsLanguage(changes.language);
    store.dispatch({ type: OTHER_TAB, payload: changes });
    if (own === saved) saved = store.getState().config;
  };

  const save = async () => {
    if (isSaving) return;
    isSaving = true;
    while (!isRestarting && saved !== store.getState().config) {
      if (!stored) await fetchSettings();
      else if (browserTabs.isStorageShared) await applyOtherTabChanges();
      // If only another tab has changed the settings, they are already stored.
      if (isRestarting || saved === store.getState().config) break;
      saved = store.getState().config;
      browserTabs.saveForThisTab(String(saved.current_home_id));
      // Stored settings that couldn't be read are overwritten only after a new sign-in. If writing fails, the next
      // change writes everything again.
      if (stored || saved.token) await write(saved).catch(() => {});
    }
    isSaving = false;
  };
  store.subscribe(save);
  void save();
  if (browserTabs.isStorageShared) browserTabs.onWritten(DOCUMENT, applyOtherTabChanges);
  onRehydrated?.();
}

/** Keeps a reloaded tab in its own home, even if another tab has opened a different one since. */
function keepTabHome(config: ConfigState): ConfigState {
  const own = browserTabs.readForThisTab();
  const home = config.homes.find(({ id }) => String(id) === own);
  return home ? { ...config, current_home_id: home.id } : config;
}

/** Returned when the storage can't be read. It may still contain settings. */
const UNREADABLE = Symbol('unreadable');

const readDocument = () => keyValueStore.get(DOCUMENT).catch((): typeof UNREADABLE => UNREADABLE);

/** Returns undefined when no valid settings are stored. */
async function readSettings(text: string | null): Promise<ConfigState | undefined | typeof UNREADABLE> {
  const document = parse(text);
  if (!document) return undefined;
  try {
    const stored = await convertSecrets(replaceInvalidSettings(document), decryptSecret);
    const password = (await credentials.get(PASSWORD)) ?? '';
    return { ...stored, user: { ...stored.user, password } };
  } catch {
    return UNREADABLE;
  }
}

/** Replaces settings of the wrong type with their defaults. Otherwise one of them could crash every start. */
const replaceInvalidSettings = (document: Partial<ConfigState>): ConfigState => ({
  ...storedOrDefault(document, { ...configInitial, user: { ...configInitial.user, email: undefined } }),
  userInfo: parseProfile(document.userInfo) ?? {},
  homes: parseHomes(document.homes),
});

function parse(text: string | null): Partial<ConfigState> | undefined {
  try {
    const document = JSON.parse(text ?? '');
    return typeof document === 'object' && document ? document : undefined;
  } catch {
    return undefined;
  }
}

async function writeDocument(config: ConfigState): Promise<string> {
  const { password, ...user } = config.user;
  return JSON.stringify({ ...(await convertSecrets(config, encryptSecret)), user });
}

// Secrets are stored as JSON to keep their type, because the cloud may send any of them as a number.
const encryptSecret = (secret: unknown) => encryptText(JSON.stringify(secret));
const decryptSecret = async (encrypted: string) =>
  JSON.parse((await decryptText(encrypted)) ?? 'null') ?? undefined;

async function convertSecrets<Config extends Partial<ConfigState>>(
  { ...config }: Config,
  convert: (secret: string) => Promise<string>,
): Promise<Config> {
  if (config.token) config.token = await convert(config.token);
  if (config.userInfo?.pin_code) {
    config.userInfo = { ...config.userInfo, pin_code: await convert(config.userInfo.pin_code) };
  }
  if (config.homes) {
    config.homes = await Promise.all(
      config.homes.map(async (home) =>
        home.token_key ? { ...home, token_key: await convert(home.token_key) } : home,
      ),
    );
  }
  return config;
}
