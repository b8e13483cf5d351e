import { navigation } from '@/handles/navigation';
import { isFlagSet } from '@/store/slices/masterHub';
import type { HomeRecord } from '@/store/types';
import { hcStrings } from '@/strings';
import { EditorScreen, FormRow, RowGroup } from '@/ui';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { common } from '@/ui/theme';
import { useAddHub } from './useAddHub';

/** Lists the hubs of a home except its master. */
export function ListHC({ home }: { home: HomeRecord }) {
  const { renderAdd, sheet } = useAddHub({ home, phone: 'listHC', tablet: 'listHome', strings: hcStrings });
  const palette = common();
  const slaves = home.hcs?.filter(({ is_master }) => !isFlagSet(is_master)) ?? [];
  return (
    <EditorScreen
      title={hcStrings.titleListHC}
      tabLabel={hcStrings.titleList}
      renderRight={renderAdd}
      fillsWindow
      overlay={sheet}
    >
      <RowGroup>
        {slaves.map((hc) => (
          <FormRow
            key={hc.mac}
            leftTitle={hc.mac?.toUpperCase() ?? ''}
            rightTitle={isFlagSet(hc.is_connect) ? hcStrings.online : hcStrings.offline}
            rightTitleColor={
              isFlagSet(hc.is_connect) ? palette.COLOR_TEXT_SUCCESS : palette.COLOR_TEXT_DANGER
            }
            onPress={() => navigation.open('hcDetail', { hc })}
          />
        ))}
      </RowGroup>
      {slaves.length === 0 && <EmptyListMessage text={emptyStrings.hubs} />}
    </EditorScreen>
  );
}
