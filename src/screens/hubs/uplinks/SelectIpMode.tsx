import { useState } from 'react';
import { navigation } from '@/handles/navigation';
import { hcStrings } from '@/strings';
import { EditorScreen, Row, RowGroup, RowInput } from '@/ui';
import { common } from '@/ui/theme';

const DHCP = 0;
const STATIC = 1;
const LONGEST_ADDRESS = 15;

interface SelectIpModeProps {
  ip_mode: number;
  ip?: string;
  /** The network's gateway. The field for a static address starts with it, because the two are similar. */
  gateway?: string;
  onSelected: (ip_mode: number, ip: string) => void;
}

/** Selects whether the hub gets its address from the network (DHCP) or from the user. */
export function SelectIpMode({ ip_mode, ip, gateway, onSelected }: SelectIpModeProps) {
  const [mode, setMode] = useState(ip_mode);
  const [address, setAddress] = useState(ip || gateway || '');
  const colorOf = (one: number) =>
    mode === one ? common().BACKGROUND_COLOR_BUTTON_ACTIVE : common().CARD_BACKGROUND_COLOR;

  return (
    <EditorScreen
      title={hcStrings.titleSelectIpMode}
      tabLabel={hcStrings.titleSelectIpMode2}
      onDone={() => {
        onSelected(mode, address);
        navigation.back();
      }}
    >
      <RowGroup>
        <Row
          role="radio"
          isActive={mode === DHCP}
          leftTitle="DHCP"
          backgroundColor={colorOf(DHCP)}
          onPress={() => setMode(DHCP)}
        />
        <RowInput
          leftTitle={hcStrings.static}
          placeholder={gateway}
          maxLength={LONGEST_ADDRESS}
          backgroundColor={colorOf(STATIC)}
          value={address}
          onChangeText={(text) => {
            setAddress(text);
            setMode(STATIC);
          }}
        />
      </RowGroup>
    </EditorScreen>
  );
}
