import { deviceStrings } from '@/strings';
import { EditorScreen, Row, RowBlock } from '@/ui';

/** Nothing leads here yet: locks have no PIN of their own. */
export const LockSecurity = () => (
  <EditorScreen title={deviceStrings.securityDevice} tabLabel="PIN">
    <RowBlock>
      <Row width="100%" leftTitle={deviceStrings.turnOffPin} />
      <Row width="100%" leftTitle={deviceStrings.changePin} />
    </RowBlock>
  </EditorScreen>
);
