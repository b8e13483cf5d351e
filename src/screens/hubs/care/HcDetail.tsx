/*
 * Shows one hub, given as a whole record, with its setup button below the details.
 */
import type { HcRecord } from '@/store/types';
import { hcStrings } from '@/strings';
import { EditorScreen } from '@/ui';
import { HcInfo } from './HcInfo';
import { SetupButton } from './SetupButton';

export const HcDetail = ({ hc }: { hc: HcRecord }) => (
  <EditorScreen title={hcStrings.titleHCDetail} tabLabel={hcStrings.titleDetail}>
    <HcInfo hc={hc} />
    <SetupButton hc={hc} startsFrom="hcDetail" />
  </EditorScreen>
);
