/*
 * Shows the hubs of the current home in two tabs, both drawn from the same `hcs` array in the
 * store. The first has the details and setup button of the master, the second a list of the
 * others, where a press opens the detail page. Users who may edit the home also get a button for
 * adding a hub in the navigation bar.
 */
import { navigation } from '@/handles/navigation';
import { useAppSelector, useCanEdit } from '@/store/hooks';
import { getCurrentHomeSelected } from '@/store/selectors/homeSelectors';
import { findMasterHub, isFlagSet } from '@/store/slices/masterHub';
import type { HcRecord } from '@/store/types';
import { settingStrings } from '@/strings';
import { Body, CustomNavBar, FormRow, RowGroup, TabView } from '@/ui';
import { isTablet } from '@/ui/layout';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { HcInfo } from './HcInfo';
import { HubPage } from './HubPage';
import { SetupButton } from './SetupButton';
import { useAddHub } from './useAddHub';

/** Shows the hubs of the current home: the details of the master and a list of the others. */
export function HcInfos() {
  const home = useAppSelector(getCurrentHomeSelected);
  const canEdit = useCanEdit();
  // The two results belong together: `renderAdd` goes into the bar, and `sheet` has to be rendered
  // on this page as well.
  const { renderAdd, sheet } = useAddHub({
    home,
    phone: 'hcInfos',
    tablet: 'setting',
    strings: settingStrings,
  });
  // Without a home, the master is undefined and the second tab shows its empty message.
  const hubs = home?.hcs ?? [];
  const master = findMasterHub(hubs);
  return (
    <Body rightImage paddingLeft={false}>
      <CustomNavBar
        title={settingStrings.hcInfo}
        back={!isTablet}
        renderRight={canEdit ? renderAdd : undefined}
      />
      <TabView>
        <HcDetailActions key="master" tabLabel={settingStrings.titleMasterDetail} hc={master} />
        <SlaveHcList
          key="slaves"
          tabLabel={settingStrings.titleSlaveDetail}
          hcs={hubs.filter(({ is_master }) => !isFlagSet(is_master))}
        />
      </TabView>
      {sheet}
    </Body>
  );
}

/**
 * `tabLabel` isn't used in the body; it is declared so that the element can carry its label inside
 * `TabView`. Without a master, `HcInfo` falls back to an empty record.
 */
const HcDetailActions = ({ hc }: { tabLabel: string; hc?: HcRecord }) => (
  <HubPage>
    <HcInfo hc={hc} />
    <SetupButton hc={hc} startsFrom="hcInfos" />
  </HubPage>
);

/**
 * Gets each hub whose master flag isn't set, including those without the flag. A press passes the
 * whole record on, so the detail page doesn't have to look it up.
 */
const SlaveHcList = ({ hcs }: { tabLabel: string; hcs: HcRecord[] }) => (
  <HubPage>
    {hcs.length === 0 && <EmptyListMessage text={emptyStrings.hubs} />}
    <RowGroup>
      {hcs.map((hc) => (
        <FormRow
          key={hc.mac}
          leftTitle={hc.mac?.toUpperCase() ?? ''}
          onPress={() => navigation.open('hcDetail', { hc })}
        />
      ))}
    </RowGroup>
  </HubPage>
);
