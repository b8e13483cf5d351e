import { memo, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, AppState, StyleSheet, Text, View } from 'react-native';
import { connection } from '@/connection';
import type { Overlays } from '@/handles/overlays';
import { device } from '@/platform/device';
import { useAppSelector } from '@/store/hooks';
import { getNameHC } from '@/store/services/hubName';
import type { Id } from '@/store/types';
import { settingStrings } from '@/strings';
import { ButtonIcon } from '@/ui';
import { Blur } from '@/ui/Blur';
import { common } from '@/ui/theme';
import { uiStrings } from '@/ui/uiStrings';

const palette = common();

interface RebootRow {
  mac: string;
  act: string;
  homeid?: Id;
  /** Seconds until the command is sent. */
  countDown: number;
  /** Estimated percentage still to go, counted down from 100 once the hub has accepted the command. */
  progress?: number;
}

const COUNTDOWN_S = 15;
const PROGRESS_PER_S = 1.5;
/** `progress` at which a row disappears. From 0 down to this value, the row shows the "completed" message. */
const PROGRESS_END = -5;

/** Restarts hubs after a countdown that the user can cancel, without blocking the rest of the app. */
export const RebootToaster = memo(function RebootToaster({ ref }: { ref: Ref<Overlays['rebootConfirm']> }) {
  const latest = useRef<RebootRow[]>([]);
  const [rows, setRows] = useState(latest.current);

  const [actions] = useState(() => {
    const update = (next: RebootRow[]) => {
      latest.current = next;
      setRows(next);
    };
    const remove = (mac: string) => update(latest.current.filter((row) => row.mac !== mac));
    const send = async ({ mac, act, homeid }: RebootRow) => {
      const { success } = await connection.configSystemHC(mac, act, homeid);
      // `configSystemHC` has already shown the error.
      if (!success) return remove(mac);
      update(latest.current.map((row) => (row.mac === mac ? { ...row, progress: 100 } : row)));
    };
    return {
      remove,
      clear: () => update([]),
      add(row: RebootRow) {
        if (!latest.current.some(({ mac }) => mac === row.mac)) update([...latest.current, row]);
      },
      /** Makes the next `tick` send all commands. */
      endCountdowns: () =>
        update(latest.current.map((row) => ({ ...row, countDown: Math.min(row.countDown, 1) }))),
      tick() {
        const due = latest.current.filter(({ countDown }) => countDown === 1);
        update(
          latest.current
            .map(advance)
            .filter(({ progress }) => progress === undefined || progress > PROGRESS_END),
        );
        for (const row of due) void send(row);
      },
    };
  });
  useImperativeHandle(
    ref,
    () => ({
      // Stores the current home's id now, because the user may switch homes before the command is sent.
      show: ({ mac }, act, homeid = connection._curentHomeId) =>
        actions.add({ mac, act, homeid, countDown: COUNTDOWN_S }),
    }),
    [actions],
  );

  const isSignedIn = useAppSelector(({ authen }) => authen.loginSuccess);
  useEffect(() => {
    if (!isSignedIn) actions.clear();
  }, [isSignedIn, actions]);

  const isRunning = rows.length > 0;
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(actions.tick, 1000);
    // Phones stop the timer in the background. The hub would restart when the user opens the app again, perhaps days
    // later.
    const listener = AppState.addEventListener('change', (state) => {
      if (state !== 'background' || device.platform === 'web') return;
      actions.endCountdowns();
      actions.tick();
    });
    return () => {
      clearInterval(timer);
      listener.remove();
    };
  }, [isRunning, actions]);

  return (
    <View style={styles.rows}>
      {rows.map((row) => (
        <Row key={row.mac} row={row} onClose={() => actions.remove(row.mac)} />
      ))}
    </View>
  );
});

const advance = (row: RebootRow): RebootRow => {
  if (row.countDown) return { ...row, countDown: row.countDown - 1 };
  return row.progress === undefined ? row : { ...row, progress: row.progress - PROGRESS_PER_S };
};

function Row({ row, onClose }: { row: RebootRow; onClose: () => void }) {
  const { title, value, color } = describe(row);
  return (
    <View style={styles.row}>
      <Blur tint="dark" />
      {row.countDown > 0 && (
        <ButtonIcon
          accessibilityLabel={uiStrings.close}
          iconName="close"
          iconColor="white"
          onPress={onClose}
        />
      )}
      {!row.countDown && row.progress === undefined && <ActivityIndicator size="small" color="white" />}
      <Text
        style={{ color: 'white', fontSize: palette.FONT_SIZE_TITLE, fontWeight: palette.FONT_WEIGHT_TITLE }}
      >
        {title}
        <Text style={{ color }}>{value}</Text>
      </Text>
    </View>
  );
}

function describe({ mac, countDown, progress }: RebootRow) {
  const { titleRestartIn, titleRestarting, titleRestartComplete } = settingStrings;
  const name = getNameHC(mac);
  if (countDown) {
    return { title: `${titleRestartIn(name)} `, value: `${countDown}s`, color: 'red' };
  }
  if (progress === undefined) return { title: titleRestarting(name) };
  if (progress > 0) {
    return {
      title: `${titleRestarting(name)}: `,
      value: `${100 - Math.floor(progress)}%`,
      color: 'yellow',
    };
  }
  return { title: '', value: titleRestartComplete(name), color: 'green' };
}

const styles = StyleSheet.create({
  rows: {
    position: 'absolute',
    right: 5,
    bottom: 60,
    gap: 5,
    alignItems: 'flex-end',
    pointerEvents: 'box-none',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 54,
    paddingHorizontal: 16,
    borderRadius: 8,
    overflow: 'hidden',
  },
});
