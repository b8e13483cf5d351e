import { call, delay } from 'redux-saga/effects';
import { connection } from '@/connection';
import { loading } from '@/handles/feedback';
import { global } from '@/handles/global';
import type { ActionOf } from '@/store/appAction';

/** Pause between hiding the loading overlay and asking for the device's code. */
const CODE_PROMPT_AFTER_MS = 300;

/** Starts or stops the search for new devices on a hub. The hub reports the result separately. */
export function* joinDevices({ payload }: ActionOf<'JOIN_DEVICES'>) {
  const { action, machc, brigde_key, param } = payload;
  loading.show();
  try {
    if (param) yield call(connection.allowDeviceConnectByQR, action, machc, brigde_key, param);
    else yield call(connection.allowDeviceConnect, action, machc, brigde_key);
  } finally {
    loading.hide();
  }
}

/** Asks the user for the security classes and the code that a Z-Wave device needs to join securely. */
export function* askJoinSecurity({ payload: [report] }: ActionOf<'devices_join'>) {
  if (report?.bridgeKey !== 'zwave' || !report.value) return;
  const { securitySupport, dskKey } = report.value;
  if (securitySupport?.length) global.zwaveSecurityJoin?.selectLevelSecurity(report);
  if (!dskKey) return;
  loading.hide();
  yield delay(CODE_PROMPT_AFTER_MS);
  global.zwaveSecurityJoin?.inputSecurityCode(report);
}
