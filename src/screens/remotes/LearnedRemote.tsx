/*
 * Gives the detail card of a learned remote a screen body with padding at the bottom.
 */
import { IrRemoteDetail } from '@/cards/remotes/learned/IrRemoteDetail';
import type { DeviceRecord } from '@/store/types';
import { Body } from '@/ui';

export const LearnedRemote = ({ device }: { device: DeviceRecord }) => (
  <Body rightImage paddingLeft={false} paddingBottom>
    <IrRemoteDetail device={device} />
  </Body>
);
