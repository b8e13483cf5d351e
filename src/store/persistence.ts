import type { Reducer } from 'redux';
import { credentials } from '@/platform/storage/credentials';
import { decryptText, encryptText } from '@/platform/storage/encryption';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import type { AppAction } from './appAction';
import type { RootState } from './rootState';
import { type ConfigState, configInitial } from './slices/config';
import type { AppStore } from './storeHandle';

const DOCUMENT = 'configReducer';
const PASSWORD = 'account-password';
const REHYDRATE = 'persist/REHYDRATE';

/** For who has to type it again. */
export const readAccountPassword = (): Promise<string | null> => credentials.get(PASSWORD);

/** Adds to a reducer what the restored settings change. */
export const withRestore =
  (reducer: Reducer<RootState, AppAction>): Reducer<RootState, AppAction> =>
  (state, action) => {
    const next = reducer(state, action);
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
 * Puts the stored settings into the store and from then on keeps what is stored equal to them. The account's
 * password lies in the credential store alone; the other secrets are encrypted inside the document.
 */
export async function persistConfig(store: AppStore, onRehydrated?: () => void): Promise<void> {
  let savedPassword = '';
  let isKnown = false;
  const fetchSettings = async (): Promise<void> => {
    const stored = await readSettings();
    if (stored === UNREADABLE) return;
    isKnown = true;
    savedPassword = stored?.user?.password ?? '';
    store.dispatch({ type: REHYDRATE, payload: stored });
  };
  await fetchSettings();
  if (!isKnown) store.dispatch({ type: REHYDRATE, payload: undefined });

  const write = async (config: ConfigState): Promise<void> => {
    await keyValueStore.set(DOCUMENT, await writeDocument(config));
    const { password } = config.user;
    if (password === savedPassword) return;
    savedPassword = password;
    await (password ? credentials.set(PASSWORD, password) : credentials.remove(PASSWORD));
  };

  // Settings that couldn't be read are still there: nothing is written over them but a new sign-in.
  let saved = isKnown ? undefined : store.getState().config;
  let isSaving = false;
  const save = async () => {
    if (isSaving) return;
    isSaving = true;
    while (saved !== store.getState().config) {
      if (!isKnown) await fetchSettings();
      saved = store.getState().config;
      // What fails here is written with the next change.
      if (isKnown || saved.token) await write(saved).catch(() => {});
    }
    isSaving = false;
  };
  store.subscribe(save);
  void save();
  onRehydrated?.();
}

/** There may be settings, but the phone doesn't hand them out. */
const UNREADABLE = Symbol('unreadable');

/** Nothing where there are none or where they make no sense. */
async function readSettings(): Promise<Partial<ConfigState> | undefined | typeof UNREADABLE> {
  try {
    const [text, password] = await Promise.all([keyValueStore.get(DOCUMENT), credentials.get(PASSWORD)]);
    const document = parse(text);
    if (!document) return undefined;
    const stored = await convertSecrets(document, unseal);
    return { ...stored, user: { ...configInitial.user, ...stored.user, password: password ?? '' } };
  } catch {
    return UNREADABLE;
  }
}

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
