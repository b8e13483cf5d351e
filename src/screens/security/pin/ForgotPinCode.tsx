import { commonStrings } from '@/strings';
import { EditorScreen } from '@/ui';

/** Nothing leads here yet: a forgotten PIN is asked for where it is changed. */
export const ForgotPinCode = () => (
  <EditorScreen title={commonStrings.securityDevices} tabLabel={commonStrings.forgotPinCode} />
);
