import type { Manager } from '../manager.types';

/** The home reports a change within a moment, if at all. */
const REPORT_MS = 5000;

/** Only the hub's report brings a change into the store. Where it got lost, `askForChanges` makes up for it. */
export function lostReports(manager: Manager, askForChanges: () => void) {
  /** The ids of changes that the home has taken and not reported yet. */
  const awaited = new Set<string>();
  let timer: ReturnType<typeof setTimeout> | undefined;

  function forget(): void {
    clearTimeout(timer);
    for (const reqid of awaited) manager._callbackRequest.delete(reqid);
    awaited.clear();
  }

  function expect(reqid: string): void {
    awaited.add(reqid);
    manager._callbackRequest.set(reqid, () => {
      awaited.delete(reqid);
      if (awaited.size === 0) clearTimeout(timer);
    });
    clearTimeout(timer);
    timer = setTimeout(() => {
      forget();
      askForChanges();
    }, REPORT_MS);
  }

  return { expect, forget };
}
