/*
 * Shows sign-ins and sign-outs in a paged list with day headings. The entries come from the store
 * through a selector, and the callbacks for refreshing and paging dispatch actions instead of
 * handing entries to the list.
 */
import { memo } from 'react';
import { getLogAccount, loadMoreLogAccount } from '@/store/actions/eventLogActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { logAccountReselect } from '@/store/selectors/logSelectors';
import type { AccountLogEntry } from '@/store/slices/pagedLog';
import { dashboardStrings } from '@/strings';
import { PagedLogList } from '@/ui/lists/PagedLogList';
import { LogDateTimelineHeader } from '@/ui/lists/Timeline';
import { common } from '@/ui/theme';
import { LogCard, LogTitle } from '../LogCard';

/** Log of sign-ins and sign-outs. */
export function AccountLogList(_props: { tabLabel: string }) {
  const dispatch = useAppDispatch();
  return (
    <PagedLogList
      log={useAppSelector(logAccountReselect)}
      keyOf={({ _id }) => String(_id)}
      renderDay={(date) => <LogDateTimelineHeader date={date} />}
      renderEntry={(entry) => <AccountLogItem entry={entry} />}
      onRefresh={() => dispatch(getLogAccount())}
      onNext={() => dispatch(loadMoreLogAccount())}
    />
  );
}

/**
 * memo skips the render of a row whose entry is still the same object when the list renders again.
 */
const AccountLogItem = memo(({ entry }: { entry: AccountLogEntry }) => {
  const { signedIn, signInFailed, signedOut, signOutFailed } = dashboardStrings;
  // Any action other than 'login' is treated as a sign-out. For example, 'login' with status '1'
  // gives `signedIn`, and with status 0 it gives `signInFailed`.
  const [succeeded, failed] =
    entry.action === 'login' ? [signedIn, signInFailed] : [signedOut, signOutFailed];
  return (
    <LogCard time={entry.time}>
      <LogTitle
        title={entry.username || dashboardStrings.account}
        status={Number(entry.status) === 1 ? succeeded : failed}
        color={common().COLOR_STATUS_LOGIN}
      />
    </LogCard>
  );
});
