import type { Reducer } from 'redux';
import { credentials } from '@/platform/storage/credentials';
import { decryptText, encryptText } from '@/platform/storage/encryption';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { otherTabs } from '@/platform/storage/otherTabs';
import { updates } from '@/platform/updates';
import { setStringsLanguage } from '@/strings';
import type { AppAction } from './appAction';
import { changesOfOtherTab, settingsToStore } from './otherTab';
import { readHomes, readProfile } from './protocol/recordForms';
import type { RootState } from './rootState';
import { sameKind } from './services/sameKind';
import { type ConfigState, configInitial } from './slices/config';
import type { AppStore } from './storeHandle';

const DOCUMENT = 'configReducer';
const PASSWORD = 'account-password';
const REHYDRATE = 'persist/REHYDRATE';
const OTHER_TAB = 'persist/OTHER_TAB';

/** Adds to a reducer what the stored settings change. */
export const withRestore =
  (reducer: Reducer<RootState, AppAction>): Reducer<RootState, AppAction> =>
  (state, action) => {
    const next = reducer(state, action);
    if (action.type === OTHER_TAB) return { ...next, config: { ...next.config, ...action.payload } };
    if (action.type !== REHYDRATE || !action.payload) return next;
    return { ...next, config: restore(next.config, action.payload) };
  };

/** What was changed since the start counts more than what was stored. */
function restore(current: ConfigState, stored: Partial<ConfigState>): ConfigState {
  const untouched = Object.entries(stored).filter(
    ([field]) => current[field as keyof ConfigState] === configInitial[field as keyof ConfigState],
  );
  return { ...current, ...Object.fromEntries(untouched) };
}

/**
 * Puts the stored settings into the store and from then on keeps what is stored equal to them, also when another tab
 * writes. The account's password lies in the credential store alone; the other secrets are encrypted inside the document.
 */
export async function persistConfig(store: AppStore, onRehydrated?: () => void): Promise<void> {
  /** What is stored, as far as it is known here. */
  let stored: { text: string | null; config?: ConfigState } | undefined;
  const fetchSettings = async (): Promise<void> => {
    const text = await readDocument();
    const config = text === UNREADABLE ? text : await readSettings(text);
    if (text === UNREADABLE || config === UNREADABLE) return;
    stored = { text, config };
    store.dispatch({ type: REHYDRATE, payload: config && withOwnHome(config) });
  };
  await fetchSettings();
  if (!stored) store.dispatch({ type: REHYDRATE, payload: undefined });

  /** The settings of this tab as they were last written. */
  let last = stored?.config;
  const write = async (own: ConfigState): Promise<void> => {
    const config = settingsToStore(own, last, stored?.config);
    const { password } = config.user;
    if (password !== (stored?.config?.user.password ?? ''))
      await (password ? credentials.set(PASSWORD, password) : credentials.remove(PASSWORD));
    const text = await writeDocument(config);
    if (!(await keyValueStore.set(DOCUMENT, text))) return;
    stored = { text, config };
    last = own;
  };

  // Settings that couldn't be read are still there: nothing is written over them but a new sign-in.
  let saved = stored ? undefined : store.getState().config;
  let isSaving = false;
  let isLeaving = false;

  const followOtherTab = async (): Promise<void> => {
    const text = await readDocument();
    if (text === UNREADABLE || text === stored?.text || isLeaving) return;
    const config = await readSettings(text);
    if (!config || config === UNREADABLE) return;
    const own = store.getState().config;
    const changes = changesOfOtherTab(own, stored?.config ?? own, config);
    stored = { text, config };
    if (!changes) {
      isLeaving = true;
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
    while (!isLeaving && saved !== store.getState().config) {
      if (!stored) await fetchSettings();
      else if (otherTabs.shareStorage) await followOtherTab();
      // What came from another tab is stored already.
      if (isLeaving || saved === store.getState().config) break;
      saved = store.getState().config;
      otherTabs.keepOwn(String(saved.current_home_id));
      // What fails here is written with the next change.
      if (stored || saved.token) await write(saved).catch(() => {});
    }
    isSaving = false;
  };
  store.subscribe(save);
  void save();
  if (otherTabs.shareStorage) otherTabs.onWritten(DOCUMENT, followOtherTab);
  onRehydrated?.();
}

/** A tab that is loaded anew stays in its home, whatever was opened in another one since. */
function withOwnHome(config: ConfigState): ConfigState {
  const own = otherTabs.own();
  const home = config.homes.find(({ id }) => String(id) === own);
  return home ? { ...config, current_home_id: home.id } : config;
}

/** There may be settings, but the phone doesn't hand them out. */
const UNREADABLE = Symbol('unreadable');

const readDocument = () => keyValueStore.get(DOCUMENT).catch((): typeof UNREADABLE => UNREADABLE);

/** Nothing where there are none or where they make no sense. */
async function readSettings(text: string | null): Promise<ConfigState | undefined | typeof UNREADABLE> {
  const document = parse(text);
  if (!document) return undefined;
  try {
    const stored = await convertSecrets(checked(document), unseal);
    const password = (await credentials.get(PASSWORD)) ?? '';
    return { ...stored, user: { ...stored.user, password } };
  } catch {
    return UNREADABLE;
  }
}

/** One setting of the wrong kind would stop every start. */
const checked = (document: Partial<ConfigState>): ConfigState => ({
  ...sameKind(document, { ...configInitial, user: { ...configInitial.user, email: undefined } }),
  userInfo: readProfile(document.userInfo) ?? {},
  homes: readHomes(document.homes),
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
  return JSON.stringify({ ...(await convertSecrets(config, seal)), user });
}

// The cloud may send any of them as a number: JSON keeps it one.
const seal = (secret: unknown) => encryptText(JSON.stringify(secret));
const unseal = async (sealed: string) => JSON.parse((await decryptText(sealed)) ?? 'null') ?? undefined;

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
