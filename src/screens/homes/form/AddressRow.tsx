import { navigation } from '@/handles/navigation';
import type { AddressInfo } from '@/store/types';
import { homeStrings } from '@/strings';
import { FormRow } from '@/ui';
import { letterScale } from '@/ui/theme/letterScale';

interface AddressRowProps {
  address?: AddressInfo | null;
  /** The picker begins with the present address. */
  startsThere?: boolean;
  isLocked?: boolean;
  onChange: (address: AddressInfo) => void;
}

/** Leads to the map on which the home gets its place. */
export function AddressRow({ address, startsThere = false, isLocked, onChange }: AddressRowProps) {
  const open = () => {
    const place = address?.geometry?.location;
    navigation.open('addressHome', {
      onDone: onChange,
      ...(startsThere && {
        address_info: address ?? undefined,
        location: place && { latitude: place.lat, longitude: place.lng },
      }),
    });
  };
  return (
    <FormRow
      // Larger letters take what they need.
      height={letterScale > 1 ? undefined : 64}
      lastBorder
      leftTitle={homeStrings.address}
      subTitle={address?.name || homeStrings.selectAddress}
      isLocked={isLocked}
      onPress={open}
    />
  );
}
