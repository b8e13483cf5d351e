import { LayoutAnimation } from 'react-native';
import { navigation, type ParamsOf, type RouteKey, type RouteParams } from '@/handles/navigation';
import { isTablet } from '@/ui/layout';
import { CustomLayoutLinear } from '@/ui/motion/layoutAnimations';
import { useFirstRouteName } from '@/ui/panes/openPaneRoutes';
import { Row, type RowProps } from '@/ui/rows/Row';

interface SettingRowProps<Key> extends RowProps {
  /** Screen that the row opens. */
  opens?: Key;
  params?: ParamsOf<Key>;
}

export function SettingRow<Key extends RouteKey>({ opens, params, ...row }: SettingRowProps<Key>) {
  // Screen in the pane beside the list. Undefined on phones, which have no such pane.
  const opened = useFirstRouteName('rightNaviagtionSetting');
  const open = () => {
    if (isTablet) LayoutAnimation.configureNext(CustomLayoutLinear);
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
