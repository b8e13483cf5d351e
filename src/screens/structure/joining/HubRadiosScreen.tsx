import { groupStrings } from '@/strings';
import { EditorScreen } from '@/ui';
import { HubRadios } from './HubRadios';

export const HubRadiosScreen = () => (
  <EditorScreen title={groupStrings.devicesTitle} tabLabel={groupStrings.listHC} isList>
    <HubRadios />
  </EditorScreen>
);
