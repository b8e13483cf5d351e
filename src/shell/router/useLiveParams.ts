import { useState } from 'react';
import { shallowEqual } from 'react-redux';
import { isIr } from '@/devices';
import { getLatestRecord } from '@/store/edits/sentChanges';
import { useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/rootState';
import { findRecord } from '@/store/selectors/lookups';
import { getHomeId, isHome } from '@/store/slices/listHome';
import type { DeviceRecord, HcRecord, HomeRecord, RuleRecord } from '@/store/types';

const findRule = (state: RootState, { ruleid }: RuleRecord) => getLatestRecord(state, 'rules', ruleid);

/**
 * Functions that look up a parameter's record in the store, by the parameter's name. They return undefined for a new
 * record that hasn't been saved.
 */
const recordFinders: Record<string, ((state: RootState, param: never) => object | undefined) | undefined> = {
  floor: (state, { floorid }) => getLatestRecord(state, 'floors', floorid),
  room: (state, { roomid }) => getLatestRecord(state, 'rooms', roomid),
  group: (state, { groupid }) => getLatestRecord(state, 'groups', groupid),
  camera: (state, { camid }) => getLatestRecord(state, 'cameras', camid),
  user: (state, { userid }) => getLatestRecord(state, 'users', userid),
  device: (state, device: DeviceRecord) =>
    isIr(device) && device.remoteid
      ? getLatestRecord(state, 'remotes', device.remoteid)
      : getLatestRecord(state, 'devices', device.devid),
  rule: findRule,
  scene: findRule,
  schedule: findRule,
  hc: ({ homeConfig }, { mac }: HcRecord) => findRecord('hcs', homeConfig.hcs, mac),
  home: ({ listHome }, param: HomeRecord) => listHome.find((home) => isHome(home, getHomeId(param))),
};

/** Last result for each parameter, reused so that a screen only re-renders when its record has changed. */
const lastResults = new WeakMap<object, { stored: object; live: object }>();

function getLiveRecord(state: RootState, name: string, param: object): object {
  const stored = recordFinders[name]?.(state, param as never);
  const last = lastResults.get(param);
  // If another user has deleted the record, the screen keeps its last known version.
  if (!stored) return last?.live ?? param;
  if (last?.stored === stored) return last.live;
  // The previous screen may have added fields that the stored record lacks.
  const live = Object.keys(param).every((field) => field in stored) ? stored : { ...param, ...stored };
  lastResults.set(param, { stored, live });
  return live;
}

/**
 * Returns a route's parameters. Records among them are replaced with their current versions from the store. While
 * another screen covers this one, the records stay the same, because that screen may return changes based on them.
 */
export function useLiveParams(params: object | undefined, isInFront: boolean): object | undefined {
  const [shown, setShown] = useState<{ params?: object; live?: object }>({});
  const live = useAppSelector((state) => {
    if (!isInFront && shown.live && shown.params === params) return shown.live;
    const entries = Object.entries(params ?? {});
    return Object.fromEntries(
      entries.map(([name, param]) => [name, isRecord(param) ? getLiveRecord(state, name, param) : param]),
    );
  }, shallowEqual);
  if (shown.params !== params || !shallowEqual(shown.live, live)) setShown({ params, live });
  return live;
}

const isRecord = (param: unknown): param is object => typeof param === 'object' && param !== null;
