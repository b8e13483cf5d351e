import { createContext, useContext } from 'react';
import { navigation, type ParamsOf, type RouteKey, type RouteParams } from '@/handles/navigation';
import { Row, type RowProps } from '@/ui/rows/Row';

interface SettingRowProps<Key> extends RowProps {
  /** The screen that the row leads to. */
  opens?: Key;
  params?: ParamsOf<Key>;
}

/** Which row's screen a tablet shows beside the list. Phones have none. */
export const OpenedBeside = createContext<{ opened?: RouteKey; setOpened?: (key?: RouteKey) => void }>({});

export function SettingRow<Key extends RouteKey>({ opens, params, ...row }: SettingRowProps<Key>) {
  const { opened, setOpened } = useContext(OpenedBeside);
  const open = () => {
    setOpened?.(opens);
    navigation.open(opens as 'hcInfos', params as RouteParams);
  };
  return (
    <Row
      rightIconName="chevron-right"
      isActive={!!opens && opens === opened}
      onPress={opens && open}
      {...row}
    />
  );
}
