import { discardAllSentChanges, discardSentChanges, isChangeUnreported } from '@/store/edits/sentChanges';

/** A slow hub reports a change after up to seven seconds, and the cloud has the change only then. */
const REPORT_MS = 8000;

/**
 * A change reaches the store only with the hub's report. If the report gets lost, `askForChanges` fetches the change.
 */
export function createLostReportRecovery(askForChanges: () => Promise<unknown>) {
  /** Request ids of the changes that the home has accepted. */
  let taken: string[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;

  async function makeUp(): Promise<void> {
    const awaited = taken;
    taken = [];
    if (!awaited.some(isChangeUnreported)) return;
    await askForChanges();
    // Done even if the fetch fails. Otherwise a lost change would count as made, and the user couldn't repeat it.
    discardSentChanges(awaited);
  }

  return {
    expect(reqid: string): void {
      taken.push(reqid);
      clearTimeout(timer);
      timer = setTimeout(makeUp, REPORT_MS);
    },
    /** Called when the user leaves the home. */
    forget(): void {
      clearTimeout(timer);
      taken = [];
      discardAllSentChanges();
    },
  };
}
