/*
 * Gives the detail card of a remote with library codes a screen body of its own.
 */
import { IrV2RemoteDetail } from '@/cards/remotes/library/IrV2RemoteDetail';
import type { DeviceRecord } from '@/store/types';
import { Body } from '@/ui';

export const LibraryRemote = ({ device }: { device: DeviceRecord }) => (
  <Body rightImage paddingLeft={false}>
    <IrV2RemoteDetail device={device} />
  </Body>
);
