import { discardAllSentChanges, discardSentChanges, isChangeUnreported } from '@/store/edits/sentChanges';

/**
 * How long to wait for the hub's report before fetching the change. A slow hub takes up to seven seconds to apply a
 * change, and the cloud receives it only afterwards.
 */
const REPORT_TIMEOUT_MS = 8000;

/**
 * A change reaches the store only with the hub's report. If the report gets lost, `fetchChanges` fetches the change.
 */
export function createLostReportRecovery(fetchChanges: () => Promise<unknown>) {
  /** Request ids of the changes that were sent successfully since the last check. */
  let uncheckedIds: string[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;

  async function fetchLostChanges(): Promise<void> {
    const checkedIds = uncheckedIds;
    uncheckedIds = [];
    if (!checkedIds.some(isChangeUnreported)) return;
    await fetchChanges();
    // Discards the changes even if the fetch fails. Otherwise a lost change would count as saved, and the user couldn't
    // save it again.
    discardSentChanges(checkedIds);
  }

  return {
    expect(reqid: string): void {
      uncheckedIds.push(reqid);
      clearTimeout(timer);
      timer = setTimeout(fetchLostChanges, REPORT_TIMEOUT_MS);
    },
    /** Called when the user leaves the home. */
    forget(): void {
      clearTimeout(timer);
      uncheckedIds = [];
      discardAllSentChanges();
    },
  };
}
