import { navigation, setActivePane } from '@/handles/navigation';
import { overlays } from '@/handles/overlays';
import { device } from '@/platform/device';
import { Schema } from '@/platform/environment/brand';
import { openLink } from '@/platform/phone/links';
import type { NotificationData } from '@/platform/phone/push.types';
import { getListNotification } from '@/store/actions/notificationActions';
import { getStore } from '@/store/storeHandle';
import type { Id, RuleRecord } from '@/store/types';
import { windowSize } from '@/ui/screenSize';
import { isFromOpenHome, SecurityAlarmNotify } from './SecurityAlarmNotify';

const CHECK_MS = 500;
/** Delay after a tap on an alarm's notification, because a home that is just opening has no rules yet. */
const ALARM_AFTER_TAP_MS = 1000;
const CAMERA_CHECKS = 7;

/**
 * Returns handlers for notifications. An alarm opens on arrival. A tap opens the alarm, the camera or the list of
 * notifications.
 */
export function createNotificationHandler() {
  const timers = new Set<ReturnType<typeof setTimeout>>();
  let alarmTimer: ReturnType<typeof setTimeout> | undefined;

  const schedule = (callback: () => void, ms: number) => {
    const timer = setTimeout(() => {
      timers.delete(timer);
      callback();
    }, ms);
    timers.add(timer);
    return timer;
  };

  function showAlarm(rule: RuleRecord, devid: unknown): void {
    if (alarmTimer) clearTimeout(alarmTimer);
    if (!overlays.alarm) {
      alarmTimer = schedule(() => showAlarm(rule, devid), CHECK_MS);
      return;
    }
    overlays.alarm.alert({
      renderContent: () => <SecurityAlarmNotify rule={rule} devid={devid as Id | Id[] | undefined} />,
      width: windowSize.width,
    });
  }

  /** Calls `open` once the app has started. A screen that opens earlier would be covered by the home's first screen. */
  function whenStarted(open: () => void): void {
    const key = navigation.currentKey();
    if (key === undefined || key === 'loadingInitial') schedule(() => whenStarted(open), CHECK_MS);
    else if (getStore()?.getState().authen.loginSuccess) open();
  }
  const openList = () => whenStarted(() => navigation.open('notifi'));
  const openPlayer = (camera: Id) => {
    setActivePane(undefined);
    navigation.open('playCamera', { camera });
  };

  function openCamera(devid: Id, check = 1): void {
    schedule(() => {
      const cameras = getStore()?.getState().homeConfig.cameras ?? [];
      if (!cameras.length && check < CAMERA_CHECKS) {
        openCamera(devid, check + 1);
        return;
      }
      const camera = cameras.find((one) => String(one.device?.devid) === String(devid));
      if (!camera) openList();
      else if (device.os === 'android')
        openLink(`${Schema}tabbar/tab_5/playCamera?camera=${encodeURIComponent(camera.camid)}`).catch(
          console.warn,
        );
      else openPlayer(camera.camid);
    }, CHECK_MS);
  }

  return {
    received(data?: NotificationData): void {
      // Otherwise the bell of a tablet that is always on would show no new notification.
      getStore()?.dispatch(getListNotification());
      const rule = data?.source ? findSecurityRule(data) : undefined;
      if (rule) showAlarm(rule, data?.devid);
    },
    opened(data?: NotificationData): void {
      if (data?.source && isAlarm(data)) {
        schedule(() => {
          const rule = findSecurityRule(data);
          const state = getStore()?.getState();
          // The list says what happened in another home.
          if (rule && state && isFromOpenHome(state, rule, data.devid)) showAlarm(rule, data.devid);
          else openList();
        }, ALARM_AFTER_TAP_MS);
      } else if (data?.source && Array.isArray(data.devid) && data.devid.length) openCamera(data.devid[0]);
      else openList();
    },
    stop(): void {
      for (const timer of timers) clearTimeout(timer);
      timers.clear();
    },
  };
}

const isAlarm = ({ type, ruleid }: NotificationData) => type === 'security' && !!ruleid;

const findSecurityRule = (data: NotificationData): RuleRecord | undefined =>
  isAlarm(data)
    ? getStore()
        ?.getState()
        .homeConfig.rules.find(({ ruleid }) => String(ruleid) === String(data.ruleid))
    : undefined;
