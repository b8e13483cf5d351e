import { select } from 'redux-saga/effects';
import { commonKeyGroupShare, configWidget } from '@/platform/environment/brand';
import { writeSharedGroup } from '@/platform/storage/sharedGroup';
import type { ActionOf } from '@/store/appAction';
import type { RootState } from '@/store/rootState';

// Data that the app shares with its home-screen widget.

const share = (key: keyof typeof commonKeyGroupShare, value: unknown): void =>
  writeSharedGroup(configWidget.appGroupIdentifier, commonKeyGroupShare[key], value);

export function* shareToken() {
  const token: string | undefined = yield select(({ config }: RootState) => config.token);
  share('token', token);
}

export const shareHome = ({ payload }: ActionOf<'SELECT_HOME'>): void => share('homeid', payload.id);

export const shareLanguage = ({ payload }: ActionOf<'SET_LANGUAGE'>): void => share('language', payload);

export const clearShared = (): void => {
  share('token', '');
  share('homeid', '');
};
