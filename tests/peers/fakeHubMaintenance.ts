/*
 * Simulates long-running maintenance of a home's hubs on the cloud side. Route handlers find the
 * home and its maintenance object, start a job and respond at once, while timers push the progress
 * through the cloud afterwards. Backups and firmware live in the maintenance object, but hubs and
 * details belong to the shared home, so removing a hub there is also reported to the home's peers.
 */
import type { BackupRecord } from '@/store/slices/backupAndRestore';
import type { Id } from '@/store/types';
import type { FakeCloud } from './fakeCloud';
import type { FakeHome } from './fakeHome';
import { type Answer, createRefusal, ok, type ReceivedRequest } from './peer';

/** Code that confirms the reset of a hub to its factory settings. */
export const RESET_CODE = '654321';
/** Time between two progress messages of a job. */
const STEP_MS = 500;

/**
 * Each job's name is also the event under which its progress is pushed. The value is the field
 * that holds a hub's state, both in those messages and in the response.
 */
const stateFields = { backup: 'backup_state', restore: 'restore_state', force_ota: 'ota_state' };
type Job = keyof typeof stateFields;

/** Backups and firmware of a home's hubs, and the jobs that the cloud runs on them. */
export class FakeHubMaintenance {
  readonly backups: BackupRecord[] = [];
  firmware?: { id: Id; name: string; description: string };

  constructor(
    private readonly cloud: FakeCloud,
    private readonly home: FakeHome,
  ) {}

  /** Runs a job: the hubs report their progress one after the other, then the cloud reports the end. */
  run(job: Job, onEnd?: () => void) {
    // With two hubs, their messages go out after 500 and 1000 ms, and the completion after 1500
    // ms. The returned list doesn't wait for any of this, so a route can put it straight into its
    // response.
    const field = stateFields[job];
    const macs = this.home.config.hcs.map(({ mac }) => mac);
    const steps = macs.map((machc) => ({ type: 'processing', machc, [field]: 1 }));
    this.report(job, [...steps, { type: 'complete', success: 1 }], onEnd);
    return macs.map((mac_hc) => ({ mac_hc, [field]: 2 }));
  }

  report(event: string, messages: object[], onEnd = () => {}) {
    messages.forEach((message, index) => {
      setTimeout(() => this.cloud.push(event, message), (index + 1) * STEP_MS);
    });
    // This timer has the same delay as the last message but is created after it, so `onEnd` runs
    // once that message has been pushed. Without messages, the delay is 0.
    setTimeout(onEnd, messages.length * STEP_MS);
  }

  backUp(name: string, description: BackupRecord['description']) {
    const backup: BackupRecord = {
      id: 900 + this.backups.length,
      name,
      description,
      created_at: '2026-01-02 03:04',
      backup_state: 'processing',
    };
    // The list holds this same object, so the later change to `done` shows up in `list-backups`
    // without another lookup. New backups go to the front.
    this.backups.unshift(backup);
    backup.item_process = this.run('backup', () => {
      backup.backup_state = 'done';
    });
    return ok({ id: backup.id, item_process: backup.item_process });
  }

  getTotals() {
    const { hcs, devices, floors, rooms, rules, cameras, groups } = this.home.config;
    // Rules, scenes and schedules share one list and differ only by `type`, which is converted
    // because it may be a string. Types 0, 1, 2 and 2 give three rules, one scene and no
    // schedules.
    const countRules = (type: number) => rules.filter((rule) => Number(rule.type) === type).length;
    return {
      hcs: hcs.length,
      devices: devices.length,
      floors: floors.length,
      rooms: rooms.length,
      rules: countRules(0) + countRules(2),
      scenes: countRules(1),
      schedules: countRules(3),
      cameras: cameras.length,
      groups: groups.length,
    };
  }
}

type Route = (cloud: FakeCloud, request: ReceivedRequest) => Answer;

/** Wraps a route whose requests name a home. Responds with 404 if that home doesn't exist. */
const withHome =
  (handler: (home: FakeHome, maintenance: FakeHubMaintenance, request: ReceivedRequest) => Answer): Route =>
  (cloud, request) => {
    // The body takes precedence over the query. Both sides are compared as strings, so 95 and '95'
    // name the same home. A request without an id ends in the 404.
    const home_id = String(request.body?.home_id ?? request.query.home_id);
    const home = cloud.homes.find(({ id }) => String(id) === home_id);
    return home ? handler(home, cloud.getHubMaintenance(home), request) : createRefusal(404, 'No such home');
  };

export const hubMaintenanceRoutes: Record<string, Route> = {
  '/home-config/home-config-info': withHome((_home, maintenance) => ok(maintenance.getTotals())),
  '/home-config/list-backups': withHome((_home, maintenance) => ok(maintenance.backups)),
  '/home-config/backup': withHome((_home, maintenance, { body }) =>
    maintenance.backUp(body.name, body.description),
  ),
  '/home-config/delete-backup': (cloud, { body }) => {
    for (const home of cloud.homes) {
      const { backups } = cloud.getHubMaintenance(home);
      const index = backups.findIndex(({ id }) => id === body.backup_id);
      if (index >= 0) {
        backups.splice(index, 1);
        return ok();
      }
    }
    return createRefusal(404, 'No such backup');
  },
  '/home-config/restore': withHome((_home, maintenance, { body }) =>
    maintenance.backups.some(({ id }) => id === body.backup_id)
      ? ok({ id: 1, item_process: maintenance.run('restore') })
      : createRefusal(404, 'No such backup'),
  ),

  '/mac/get-latest-firmware-version': withHome((_home, { firmware }) => ok(firmware ?? {})),
  '/mac/force-update-ota': withHome((_home, maintenance, { body }) =>
    body.firmware_id === maintenance.firmware?.id
      ? ok({ id: 2, item_process: maintenance.run('force_ota') })
      : createRefusal(404, 'No such firmware'),
  ),
  '/home/set-hc-auto-ota': withHome((home, _maintenance, { body }) => {
    // Only this one setting is replaced. The spread keeps the details that were entered earlier.
    home.details = { ...home.details, hc_auto_ota: body.hc_auto_ota };
    return ok();
  }),

  '/home-config/replace': withHome((home, maintenance, { body }) => {
    const { machc_old, machc_new } = body;
    // The old hub stays in the home until both messages are out, after 1000 ms. A test that reads
    // `hcs` right after the response still finds it.
    maintenance.report('replace', [{ type: 'processing' }, { type: 'complete', success: 1 }], () =>
      home.remove('hcs', [machc_old]),
    );
    return ok({ machc_old, machc_new, replase_state: 2 });
  }),

  '/home/reset-factory': withHome(() => ok()),
  '/home/reset-factory-confirm': withHome((home, _maintenance, { body }) => {
    // The code is checked before anything changes, so a refused request leaves the hub in place.
    // After the right code, the hub is removed at once, without progress messages.
    if (body.verify_code !== RESET_CODE) return createRefusal(309, 'Wrong code');
    home.remove('hcs', [body.machc]);
    return ok();
  }),
};
