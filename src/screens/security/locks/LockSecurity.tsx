import { deviceStrings } from '@/strings';
import { EditorScreen, Row, RowBlock } from '@/ui';

/** Nothing leads here yet: locks have no PIN of their own. */
export const LockSecurity = () => (
  <EditorScreen title={deviceStrings.securityDevice} tabLabel="PIN">
    <RowBlock>
      <Row leftTitle={deviceStrings.turnOffPin} />
      <Row leftTitle={deviceStrings.changePin} />
    </RowBlock>
  </EditorScreen>
);
