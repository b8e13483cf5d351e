import { connection } from '@/connection';
import { runWithLoading } from '@/handles/feedback';
import { type GlobalRegistry, global } from '@/handles/global';
import { type AlertOptions, overlays } from '@/handles/overlays';
import type { JoinStatus } from '@/store/actions/statusActions';
import { deviceStrings } from '@/strings';
import { InputSecurityCodeDialog } from './InputSecurityCodeDialog';
import { joinDialogWidth } from './JoinDialog';
import { SelectSecurityLevelDialog } from './SelectSecurityLevelDialog';

/** The security classes or the security key that the open dialog asks about. Undefined if no dialog is open. */
let openQuestion: string | undefined;

/**
 * Opens a dialog, unless it is already open for the same question. Hubs repeat their questions, and a new dialog would
 * lose the user's input.
 */
function openDialog(question: string, options: AlertOptions): void {
  if (question === openQuestion) return;
  openQuestion = question;
  overlays.AddNewDevice?.alert({
    title: deviceStrings.addNewDevice,
    width: joinDialogWidth,
    ...options,
    // Also runs when the phone's back button closes the dialog.
    onClose: clearQuestion,
  });
}

const clearQuestion = () => {
  openQuestion = undefined;
};

const closeDialog = () => {
  clearQuestion();
  overlays.AddNewDevice?.close();
};

/** Builds the answer to a hub's question about the joining device. */
const buildAnswer = ({ bridgeKey, machc }: JoinStatus, value: Record<string, unknown>) => [
  { brigde_key: bridgeKey, action: 2, value, machc },
];

const grantClasses = (report: JoinStatus, securityClass: string[]) =>
  connection.zwaveConfigLevelSecurity(buildAnswer(report, { securityClass }));

/** Dialogs for the questions that a hub asks when a Z-Wave device joins securely. */
export const zwaveSecurityJoin: GlobalRegistry['zwaveSecurityJoin'] = {
  selectLevelSecurity: (report) =>
    openDialog(`${report.value?.securitySupport}`, {
      renderContent: () => (
        <SelectSecurityLevelDialog
          report={report}
          onSelectSecurityLevel={(chosen) => {
            closeDialog();
            void runWithLoading(() => grantClasses(report, chosen));
          }}
          onCancelSelectLevel={() => {
            closeDialog();
            grantClasses(report, []).catch(() => {});
          }}
        />
      ),
    }),

  inputSecurityCode(report) {
    const dskKey = report.value?.dskKey ?? '';
    openDialog(dskKey, {
      hasTextInput: true,
      renderContent: () => (
        <InputSecurityCodeDialog
          dskKey={dskKey}
          onDoneInputSecurityCode={(wholeKey) => {
            closeDialog();
            connection
              .zwaveConfigInputCodeSecurity(buildAnswer(report, { dskKey: wholeKey }))
              .catch(() => {});
          }}
          onCancelInputSecurityCode={closeDialog}
        />
      ),
    });
  },
};

global.zwaveSecurityJoin = zwaveSecurityJoin;
