import { navigation, type ParamsOf, type RouteKey, type RouteParams } from '@/handles/navigation';
import { useFirstBeside } from '@/ui/panes/besideList';
import { Row, type RowProps } from '@/ui/rows/Row';

interface SettingRowProps<Key> extends RowProps {
  /** The screen that the row leads to. */
  opens?: Key;
  params?: ParamsOf<Key>;
}

export function SettingRow<Key extends RouteKey>({ opens, params, ...row }: SettingRowProps<Key>) {
  // Phones have no such pane.
  const opened = useFirstBeside('rightNaviagtionSetting');
  return (
    <Row
      rightIconName="chevron-right"
      isActive={!!opens && opens === opened}
      onPress={opens && (() => navigation.open(opens as 'hcInfos', params as RouteParams))}
      {...row}
    />
  );
}
