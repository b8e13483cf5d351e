import type { Reducer } from '@reduxjs/toolkit';
import { credentials } from '@/platform/credentials';
import { decryptText, encryptText } from '@/platform/storage/encryption';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import type { AppAction } from './appAction';
import type { RootState } from './rootState';
import { type ConfigState, configInitial } from './slices/config';
import type { AppStore } from './storeHandle';

const DOCUMENT = 'configReducer';
const PASSWORD = 'account-password';
const REHYDRATE = 'persist/REHYDRATE';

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
  const [text, storedPassword] = await Promise.all([keyValueStore.get(DOCUMENT), credentials.get(PASSWORD)]);
  const stored = await readDocument(text);
  const password = storedPassword ?? '';
  const payload = stored && { ...stored, user: { ...configInitial.user, ...stored.user, password } };
  store.dispatch({ type: REHYDRATE, payload });

  let saved: ConfigState | undefined;
  let savedPassword = password;
  let isSaving = false;
  const save = async () => {
    if (isSaving) return;
    isSaving = true;
    while (saved !== store.getState().config) {
      saved = store.getState().config;
      await keyValueStore.set(DOCUMENT, await writeDocument(saved));
      if (saved.user.password !== savedPassword) {
        savedPassword = saved.user.password;
        await (savedPassword ? credentials.set(PASSWORD, savedPassword) : credentials.remove(PASSWORD));
      }
    }
    isSaving = false;
  };
  store.subscribe(save);
  void save();
  onRehydrated?.();
}

async function readDocument(text: string | null): Promise<Partial<ConfigState> | undefined> {
  try {
    const document = JSON.parse(text ?? '');
    return typeof document === 'object' && document ? await convertSecrets(document, unseal) : undefined;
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
