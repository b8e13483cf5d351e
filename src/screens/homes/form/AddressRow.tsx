import { navigation } from '@/handles/navigation';
import type { AddressInfo } from '@/store/types';
import { homeStrings } from '@/strings';
import { FormRow } from '@/ui';
import { textScale } from '@/ui/theme/textScale';

interface AddressRowProps {
  address?: AddressInfo | null;
  /** Whether the picker starts at the current address. */
  startsAtAddress?: boolean;
  isLocked?: boolean;
  onChange: (address: AddressInfo) => void;
}

/** Row that opens the map for choosing the home's address. */
export function AddressRow({ address, startsAtAddress = false, isLocked, onChange }: AddressRowProps) {
  const open = () => {
    const place = address?.geometry?.location;
    navigation.open('addressHome', {
      onDone: onChange,
      ...(startsAtAddress && {
        address_info: address ?? undefined,
        location: place && { latitude: place.lat, longitude: place.lng },
      }),
    });
  };
  return (
    <FormRow
      // Large text needs more than the fixed height.
      height={textScale > 1 ? undefined : 64}
      lastBorder
      leftTitle={homeStrings.address}
      subTitle={address?.name || homeStrings.selectAddress}
      isLocked={isLocked}
      onPress={open}
    />
  );
}
