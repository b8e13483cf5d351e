import { Body } from '@/ui';
import type { Tip } from './TipPage';
import { TipsPager } from './TipsPager';

/** No tips exist yet. */
const TIPS: readonly Tip[] = [];

export const Tips = () => (
  <Body>
    <TipsPager data={TIPS} />
  </Body>
);
