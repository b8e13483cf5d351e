import { forgetAllSent, forgetSent, isUnreported } from '@/store/edits/sentChanges';

/** A slow hub takes up to seven seconds, and only then does the cloud know of the change. */
const REPORT_MS = 8000;

/** Only the hub's report brings a change into the store. Where it got lost, `askForChanges` makes up for it. */
export function lostReports(askForChanges: () => Promise<unknown>) {
  /** The ids of changes that the home has taken. */
  let taken: string[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;

  async function makeUp(): Promise<void> {
    const awaited = taken;
    taken = [];
    if (!awaited.some(isUnreported)) return;
    await askForChanges();
    // Also without an answer: a change that never arrived would keep the user from making it again.
    forgetSent(awaited);
  }

  return {
    expect(reqid: string): void {
      taken.push(reqid);
      clearTimeout(timer);
      timer = setTimeout(makeUp, REPORT_MS);
    },
    /** Nobody wants to know any more: the home is left. */
    forget(): void {
      clearTimeout(timer);
      taken = [];
      forgetAllSent();
    },
  };
}
