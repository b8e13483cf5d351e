import { select } from 'redux-saga/effects';
import { commonKeyGroupShare, configWidget } from '@/platform/environment/brand';
import { writeWidgetData } from '@/platform/storage/widgetData';
import type { ActionOf } from '@/store/appAction';
import type { RootState } from '@/store/rootState';

// Data that the app shares with its home-screen widget.

const share = (key: keyof typeof commonKeyGroupShare, value: unknown): void =>
  writeWidgetData(configWidget.appGroupIdentifier, commonKeyGroupShare[key], value);

export function* shareTokenWithWidget() {
  const token: string | undefined = yield select(({ config }: RootState) => config.token);
  share('token', token);
}

export const shareHomeWithWidget = ({ payload }: ActionOf<'SELECT_HOME'>): void =>
  share('homeid', payload.id);

export const shareLanguageWithWidget = ({ payload }: ActionOf<'SET_LANGUAGE'>): void =>
  share('language', payload);

export const clearWidgetData = (): void => {
  share('token', '');
  share('homeid', '');
};
