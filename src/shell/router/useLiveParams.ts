import { useState } from 'react';
import { shallowEqual } from 'react-redux';
import { isIr } from '@/devices';
import { latestRecord } from '@/store/edits/sentChanges';
import { useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/rootState';
import { findRecord } from '@/store/selectors/lookups';
import { homeIdOf, isHome } from '@/store/slices/listHome';
import type { DeviceRecord, HcRecord, HomeRecord, RuleRecord } from '@/store/types';

const ruleOf = (state: RootState, { ruleid }: RuleRecord) => latestRecord(state, 'rules', ruleid);

/** Finds a parameter's stored record, by the parameter's name. Records made only for the screen have none. */
const recordOf: Record<string, ((state: RootState, param: never) => object | undefined) | undefined> = {
  floor: (state, { floorid }) => latestRecord(state, 'floors', floorid),
  room: (state, { roomid }) => latestRecord(state, 'rooms', roomid),
  group: (state, { groupid }) => latestRecord(state, 'groups', groupid),
  camera: (state, { camid }) => latestRecord(state, 'cameras', camid),
  user: (state, { userid }) => latestRecord(state, 'users', userid),
  device: (state, device: DeviceRecord) =>
    isIr(device) && device.remoteid
      ? latestRecord(state, 'remotes', device.remoteid)
      : latestRecord(state, 'devices', device.devid),
  rule: ruleOf,
  scene: ruleOf,
  schedule: ruleOf,
  hc: ({ homeConfig }, { mac }: HcRecord) => findRecord('hcs', homeConfig.hcs, mac),
  home: ({ listHome }, param: HomeRecord) => listHome.find((home) => isHome(home, homeIdOf(param))),
};

/** Last result for each parameter, reused so that a screen only re-renders when its record has changed. */
const laid = new WeakMap<object, { held: object; live: object }>();

function liveOf(state: RootState, name: string, param: object): object {
  const held = recordOf[name]?.(state, param as never);
  const last = laid.get(param);
  // A record that others have deleted keeps its last known state.
  if (!held) return last?.live ?? param;
  if (last?.held === held) return last.live;
  // The previous screen may have added fields that the stored record lacks.
  const live = Object.keys(param).every((field) => field in held) ? held : { ...param, ...held };
  laid.set(param, { held, live });
  return live;
}

/**
 * Returns a route's parameters with their current records instead of those at the time of the press. A screen that
 * others cover gets no updates, because what they hand back is based on the records they were given.
 */
export function useLiveParams(params: object | undefined, isInFront: boolean): object | undefined {
  const [shown, setShown] = useState<{ params?: object; live?: object }>({});
  const live = useAppSelector((state) => {
    if (!isInFront && shown.live && shown.params === params) return shown.live;
    const entries = Object.entries(params ?? {});
    return Object.fromEntries(
      entries.map(([name, param]) => [name, isRecord(param) ? liveOf(state, name, param) : param]),
    );
  }, shallowEqual);
  if (shown.params !== params || !shallowEqual(shown.live, live)) setShown({ params, live });
  return live;
}

const isRecord = (param: unknown): param is object => typeof param === 'object' && param !== null;
