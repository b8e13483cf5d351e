import { deviceStrings } from '@/strings';
import { EditorScreen, Row, RowGroup } from '@/ui';

/** Placeholder that no screen links to. Locks have no PIN of their own yet. */
export const LockSecurity = () => (
  <EditorScreen title={deviceStrings.securityDevice} tabLabel="PIN">
    <RowGroup>
      <Row leftTitle={deviceStrings.turnOffPin} />
      <Row leftTitle={deviceStrings.changePin} />
    </RowGroup>
  </EditorScreen>
);
