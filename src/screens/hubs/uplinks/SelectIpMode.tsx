import { useState } from 'react';
import { navigation } from '@/handles/navigation';
import { hcStrings } from '@/strings';
import { EditorScreen, Row, RowGroup, RowInput } from '@/ui';
import { common } from '@/ui/theme';

const DHCP = 0;
const STATIC = 1;
const MAX_ADDRESS_LENGTH = 15;

interface SelectIpModeProps {
  ip_mode: number;
  ip?: string;
  /** The network's gateway. It prefills the field for a static address, because the hub's address is similar. */
  gateway?: string;
  onSelected: (ip_mode: number, ip: string) => void;
}

/** Selects whether the hub gets its address from the network (DHCP) or from the user. */
export function SelectIpMode({ ip_mode, ip, gateway, onSelected }: SelectIpModeProps) {
  const [mode, setMode] = useState(ip_mode);
  const [address, setAddress] = useState(ip || gateway || '');
  const getRowColor = (rowMode: number) =>
    mode === rowMode ? common().BACKGROUND_COLOR_BUTTON_ACTIVE : common().CARD_BACKGROUND_COLOR;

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
          backgroundColor={getRowColor(DHCP)}
          onPress={() => setMode(DHCP)}
        />
        <RowInput
          leftTitle={hcStrings.static}
          placeholder={gateway}
          maxLength={MAX_ADDRESS_LENGTH}
          backgroundColor={getRowColor(STATIC)}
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
