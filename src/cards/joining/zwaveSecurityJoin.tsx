import { connection } from '@/connection';
import { runWithLoading } from '@/handles/feedback';
import { type GlobalRegistry, global } from '@/handles/global';
import { type AlertOptions, overlays } from '@/handles/overlays';
import type { JoinStatus } from '@/store/actions/statusActions';
import { deviceStrings } from '@/strings';
import { InputSecurityCodeDialog } from './InputSecurityCodeDialog';
import { joinDialogWidth } from './JoinDialog';
import { SelectSecurityLevelDialog } from './SelectSecurityLevelDialog';

/** Identifies the question in the open dialog. */
let asked: string | undefined;

/**
 * Opens a dialog, unless it is already open for the same question. Hubs repeat their questions, and a new dialog would
 * lose the user's input.
 */
function ask(about: string, options: AlertOptions): void {
  if (about === asked) return;
  asked = about;
  overlays.AddNewDevice?.alert({
    title: deviceStrings.addNewDevice,
    width: joinDialogWidth,
    ...options,
    // Also runs when the phone's back button closes the dialog.
    onClose: forget,
  });
}

const forget = () => {
  asked = undefined;
};

const close = () => {
  forget();
  overlays.AddNewDevice?.close();
};

/** Builds the answer to a hub's question about the joining device. */
const answer = ({ bridgeKey, machc }: JoinStatus, value: Record<string, unknown>) => [
  { brigde_key: bridgeKey, action: 2, value, machc },
];

const grant = (report: JoinStatus, securityClass: string[]) =>
  connection.zwaveConfigLevelSecurity(answer(report, { securityClass }));

/** Dialogs for the questions that a hub asks when a Z-Wave device joins securely. */
export const zwaveSecurityJoin: GlobalRegistry['zwaveSecurityJoin'] = {
  selectLevelSecurity: (report) =>
    ask(`${report.value?.securitySupport}`, {
      renderContent: () => (
        <SelectSecurityLevelDialog
          report={report}
          onSelectSecurityLevel={(chosen) => {
            close();
            void runWithLoading(() => grant(report, chosen));
          }}
          onCancelSelectLevel={() => {
            close();
            grant(report, []).catch(() => {});
          }}
        />
      ),
    }),

  inputSecurityCode(report) {
    const dskKey = report.value?.dskKey ?? '';
    ask(dskKey, {
      hasTextInput: true,
      renderContent: () => (
        <InputSecurityCodeDialog
          dskKey={dskKey}
          onDoneInputSecurityCode={(wholeKey) => {
            close();
            connection.zwaveConfigInputCodeSecurity(answer(report, { dskKey: wholeKey })).catch(() => {});
          }}
          onCancelInputSecurityCode={close}
        />
      ),
    });
  },
};

global.zwaveSecurityJoin = zwaveSecurityJoin;
