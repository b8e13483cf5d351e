/*
 * Shows the notifications in a paged list with day headings. Entries come from the store through a
 * selector, while refreshing, paging and marking as read go out as actions. Pressing an entry
 * marks it as read and opens it in a dialog, and a menu in the navigation bar marks all of them at
 * once.
 */
import { memo, useCallback, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { overlays } from '@/handles/overlays';
import {
  getListNotification,
  loadMoreListNotification,
  notificationReadNotifi,
} from '@/store/actions/notificationActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getListNotifiReselect } from '@/store/selectors/notifiSelectors';
import type { NotificationRecord } from '@/store/slices/notifi';
import { dashboardStrings } from '@/strings';
import { ActionSheet, Body, ButtonIcon, CustomNavBar, SingleTabView } from '@/ui';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { PagedLogList } from '@/ui/lists/PagedLogList';
import { LogDateTimelineHeader } from '@/ui/lists/Timeline';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { common } from '@/ui/theme';
import { uiStrings } from '@/ui/uiStrings';
import { LogCard } from '../LogCard';
import { getNotificationWidth, NotificationDetail } from './NotificationDetail';

/** List of the notifications from the cloud. */
export function NotificationList() {
  const dispatch = useAppDispatch();
  // Handle of the ActionSheet below. It is null until the sheet is mounted, hence the optional
  // call in the menu button.
  const menu = useRef<SheetHandle>(null);
  // useCallback keeps this function the same between renders. Otherwise the memoised rows would
  // get a new `onPress` and all render again.
  const open = useCallback(
    (item: NotificationRecord) => {
      // Dispatched on each press, also for an entry that has been read before.
      dispatch(notificationReadNotifi(item));
      overlays.LearnIr?.alert({
        title: dashboardStrings.notifiDetail,
        width: getNotificationWidth(),
        // The dialog shows the record that was pressed, without looking it up in the store again.
        // The width above comes from the function that NotificationDetail uses for itself, so the
        // two agree.
        renderContent: () => <NotificationDetail item={item} />,
      });
    },
    [dispatch],
  );
  // The `readAll` option dispatches the same action as a press, but with undefined in place of a
  // record to mean all notifications.
  return (
    <Body>
      <CustomNavBar
        title={dashboardStrings.notifi}
        renderRight={() => (
          <ButtonIcon
            iconName="menu"
            accessibilityLabel={uiStrings.menu}
            onPress={() => menu.current?.show()}
          />
        )}
      />
      <SingleTabView tabLabel={dashboardStrings.listNotifi}>
        <PagedLogList
          emptyText={emptyStrings.notifications}
          log={useAppSelector(getListNotifiReselect)}
          keyOf={({ id }) => String(id)}
          renderDay={(date) => <LogDateTimelineHeader date={date} />}
          renderEntry={(item) => <NotificationItem item={item} onPress={open} />}
          onRefresh={() => dispatch(getListNotification())}
          onNext={() => dispatch(loadMoreListNotification())}
        />
      </SingleTabView>
      <ActionSheet
        ref={menu}
        options={[
          { title: dashboardStrings.readAll, onPress: () => dispatch(notificationReadNotifi(undefined)) },
        ]}
        bottomTitle={dashboardStrings.cancel}
      />
    </Body>
  );
}

interface NotificationItemProps {
  item: NotificationRecord;
  onPress: (item: NotificationRecord) => void;
}

/**
 * The dot appears only if `is_read` is exactly 0, so an entry without that field has none. A
 * missing `created_at` falls back to 0, the start of Unix time. The body is cut to one line here,
 * and the dialog shows it in full.
 */
const NotificationItem = memo(({ item, onPress }: NotificationItemProps) => (
  <LogCard
    time={item.created_at ?? 0}
    badge={
      item.is_read === 0 && <View role="img" aria-label={dashboardStrings.unread} style={styles.unread} />
    }
    onPress={() => onPress(item)}
  >
    <Text style={styles.name}>{item.name}</Text>
    <Text numberOfLines={1} style={styles.body}>
      {item.body}
    </Text>
  </LogCard>
));

const palette = common();

/**
 * A radius of half the width, 4 of 8, makes the unread mark a circle.
 */
const styles = StyleSheet.create({
  unread: { width: 8, height: 8, borderRadius: 4, backgroundColor: palette.STATUS_ONLINE_COLOR },
  name: {
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_TITLE,
    fontWeight: palette.FONT_WEIGHT_HEADER,
  },
  body: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_CONTENT },
});
