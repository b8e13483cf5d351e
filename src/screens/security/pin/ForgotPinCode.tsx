import { commonStrings } from '@/strings';
import { EditorScreen } from '@/ui';

/** Placeholder that no screen links to. A forgotten PIN is reset on the screen for changing it. */
export const ForgotPinCode = () => (
  <EditorScreen title={commonStrings.securityDevices} tabLabel={commonStrings.forgotPinCode} />
);
