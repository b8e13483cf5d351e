import type { ComponentType } from 'react';
import { IRV2_ALL_TYPE } from '@/devices';
import { getOwnValue } from '@/devices/keyTable';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { IrV2AirRemote } from './IrV2AirRemote';
import { IrV2FanRemote } from './IrV2FanRemote';
import { IrV2SetTopBoxRemote, IrV2TvRemote } from './IrV2TvRemote';
import type { IrV2PadProps } from './padProps';

const pads = {
  [IRV2_ALL_TYPE.IR_TV]: IrV2TvRemote,
  [IRV2_ALL_TYPE.IR_STB]: IrV2SetTopBoxRemote,
  [IRV2_ALL_TYPE.IR_AC]: IrV2AirRemote,
  [IRV2_ALL_TYPE.IR_FAN]: IrV2FanRemote,
};

/** Keys of a remote from the IR code library, or a message for types of remotes that have no keys. */
export function IrV2Pad(props: IrV2PadProps) {
  const Pad = getOwnValue<ComponentType<IrV2PadProps>>(pads, props.device.irtype);
  return Pad ? <Pad {...props} /> : <EmptyListMessage text={emptyStrings.keys} />;
}
