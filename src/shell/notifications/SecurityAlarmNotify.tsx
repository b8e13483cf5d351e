import { StyleSheet, Text, View } from 'react-native';
import { connection } from '@/connection';
import { runWithLoading } from '@/handles/feedback';
import { overlays } from '@/handles/overlays';
import { useAnnouncement } from '@/platform/views/useAnnouncement';
import { getArmedPlaceName } from '@/store/automations/alarmRules';
import { useAppSelector } from '@/store/hooks';
import type { RootState } from '@/store/rootState';
import { getCurrentHomeSelected } from '@/store/selectors/homeSelectors';
import { selectLocations } from '@/store/selectors/lookups';
import { findMasterHub } from '@/store/slices/masterHub';
import type { Id, RuleRecord } from '@/store/types';
import { dashboardStrings } from '@/strings';
import { createStringTable } from '@/strings/stringTable';
import { ButtonIcon } from '@/ui';
import { Icon } from '@/ui/Icon';
import { statusBarHeight } from '@/ui/layout';
import { PressArea } from '@/ui/press/PressArea';
import { windowSize } from '@/ui/screenSize';
import { uiStrings } from '@/ui/uiStrings';

interface SecurityAlarmNotifyProps {
  rule: RuleRecord;
  /** The device or devices that triggered the rule. Defaults to the rule's first input device. */
  devid?: Id | readonly Id[];
}

const texts = createStringTable({
  active: ['Alarm', 'Đang báo động'],
  sos: ['SOS active', 'Báo động SOS'],
  warning: ['Warning', 'Cảnh báo'],
  unknownRoom: ['Unknown room', 'Không rõ phòng'],
  holdToDisarm: [
    (place) => `Press and hold to disarm ${place}`,
    (place) => `Nhấn và giữ để tắt canh gác ${place}`,
  ],
});

/** Full-screen alert after a security rule was triggered, with the device and its place. */
export function SecurityAlarmNotify({ rule, devid }: SecurityAlarmNotifyProps) {
  const source = [devid].flat()[0] ?? rule.in?.devices?.[0]?.devid;
  const isOwn = useAppSelector((state) => isFromOpenHome(state, rule, devid));
  const isMasterV1 = useAppSelector(hasV1Master);
  // The store lacks devices that the user may not see.
  const title =
    useAppSelector((state) => getTitle(state, source)) || (isOwn ? getArmedPlaceName(rule.name) : '');
  const content = useAppSelector((state) => getContent(state, source));
  useAnnouncement([title, content, texts.active].filter(Boolean).join('. '));
  return (
    <View role="alert" style={styles.surface}>
      <View style={styles.texts}>
        <Icon name="warning" size={64} color="white" />
        <Text style={[styles.text, styles.title]}>{title}</Text>
        <Text style={styles.text}>{content}</Text>
        <Text style={styles.text}>{texts.active}</Text>
      </View>
      {/* Closes the alert without disabling the rule's notification. Phones without a back button need this. */}
      <ButtonIcon
        iconName="clear"
        size={32}
        iconColor="white"
        accessibilityLabel={uiStrings.close}
        onPress={() => overlays.alarm?.close()}
        style={styles.close}
      />
      {isOwn && (
        <PressArea onLongPress={() => onDeactive(rule, isMasterV1)} style={styles.deactivateButton}>
          <Text style={[styles.text, styles.title]}>
            {rule.security
              ? texts.holdToDisarm(getArmedPlaceName(rule.name))
              : dashboardStrings.pressAndHoldToDeactive}
          </Text>
        </PressArea>
      )}
    </View>
  );
}

/** Notifications may contain an id as text where the hub uses a number. */
const findDevice = ({ homeConfig }: RootState, devid: Id) =>
  homeConfig.devices.find((device) => String(device.devid) === String(devid));

function getTitle(state: RootState, devid?: Id): string {
  if (devid === undefined) return texts.sos;
  const device = findDevice(state, devid);
  return device ? String(device.name || device.devid) : '';
}

function getContent(state: RootState, devid?: Id): string {
  if (devid === undefined) return texts.warning;
  const { roomOf, floorOf } = selectLocations(state);
  const room = roomOf(findDevice(state, devid));
  if (!room) return texts.unknownRoom;
  const floor = floorOf(room);
  return floor ? `${room.name} - ${floor.name}` : texts.warning;
}

/**
 * Whether the device that triggered the alarm belongs to the open home. An alarm doesn't name its home, and rules in
 * different homes may have the same id. The store lacks devices that the user may not see, but the rule contains them.
 */
export function isFromOpenHome(
  { homeConfig, listHome }: RootState,
  rule: RuleRecord,
  devid: unknown,
): boolean {
  const [source] = [devid].flat();
  const isSource = (device: { devid?: Id }) => String(device.devid) === String(source);
  const isKnown = homeConfig.devices.some(isSource) || !!rule.in?.devices?.some(isSource);
  return isKnown || !source || listHome.length < 2;
}

/**
 * Whether the open home has a V1 hub as its master. Unlike `connection._isHCv1`, this includes hubs with old firmware,
 * which the app reaches only through the cloud.
 */
const hasV1Master = (state: RootState): boolean =>
  Number(findMasterHub(getCurrentHomeSelected(state)?.hcs)?.hc_version) === 1;

/**
 * Disables the rule's notification on the hub. For an alarm rule, this disarms all its devices. The stored rule changes
 * when the hub reports it.
 */
function onDeactive(rule: RuleRecord, isMasterV1: boolean): void {
  overlays.alarm?.close();
  const silenced = {
    ...rule,
    // V1 hubs don't store `notify_disabled`. An alarm rule only notifies, so the whole rule can be disabled.
    enable: rule.security && isMasterV1 ? 0 : rule.enable,
    out: { ...rule.out, notify: { ...rule.out?.notify, notify_disabled: 1 as const } },
  };
  void runWithLoading(() => connection.addOrEditRule([silenced], rule));
}

/**
 * Extra height of the alert above and below the window. It hides the round corners of the surrounding dialog, even
 * though the dialog isn't quite centred.
 */
const EXTRA_HEIGHT = 40;

const styles = StyleSheet.create({
  surface: {
    width: windowSize.width,
    height: windowSize.height + 2 * EXTRA_HEIGHT,
    paddingTop: EXTRA_HEIGHT + windowSize.height / 10,
    paddingBottom: EXTRA_HEIGHT,
    justifyContent: 'space-between',
    backgroundColor: '#CC2630',
  },
  texts: { alignItems: 'center', gap: 16, paddingHorizontal: 16 },
  text: { color: 'white', fontSize: 24, textAlign: 'center' },
  title: { fontSize: 32 },
  close: { position: 'absolute', top: EXTRA_HEIGHT + statusBarHeight + 36, right: 8 },
  deactivateButton: { padding: 32 },
});
