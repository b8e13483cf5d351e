import { connection } from '@/connection';
import { runUnderVeil } from '@/handles/feedback';
import { type GlobalRegistry, global } from '@/handles/global';
import { overlays } from '@/handles/overlays';
import type { JoinStatus } from '@/store/actions/statusActions';
import { deviceStrings } from '@/strings';
import { InputSecurityCodeDialog } from './InputSecurityCodeDialog';
import { joinDialogWidth } from './JoinDialog';
import { SelectSecurityLevelDialog } from './SelectSecurityLevelDialog';

/** The key whose first digits are being typed. */
let openKey: string | undefined;

const close = () => {
  openKey = undefined;
  overlays.AddNewDevice?.close();
};

/** Answers a hub's question about the device that joins. */
const answer = ({ bridgeKey, machc }: JoinStatus, value: Record<string, unknown>) => [
  { brigde_key: bridgeKey, action: 2, value, machc },
];

const grant = (report: JoinStatus, securityClass: string[]) =>
  connection.zwaveConfigLevelSecurity(answer(report, { securityClass }));

/** What a hub asks the user when a Z-Wave device joins securely. */
export const zwaveSecurityJoin: GlobalRegistry['zwaveSecurityJoin'] = {
  selectLevelSecurity(report) {
    openKey = undefined;
    overlays.AddNewDevice?.alert({
      title: deviceStrings.addNewDevice,
      width: joinDialogWidth,
      renderContent: () => (
        <SelectSecurityLevelDialog
          report={report}
          onSelectSecurityLevel={(chosen) => {
            close();
            void runUnderVeil(() => grant(report, chosen));
          }}
          onCancelSelectLevel={() => {
            close();
            grant(report, []).catch(() => {});
          }}
        />
      ),
    });
  },

  inputSecurityCode(report) {
    const dskKey = report.value?.dskKey ?? '';
    // A hub repeats its question. Another dialog would lack what was typed in this one.
    if (dskKey === openKey) return;
    openKey = dskKey;
    overlays.AddNewDevice?.alert({
      title: deviceStrings.addNewDevice,
      width: joinDialogWidth,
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
