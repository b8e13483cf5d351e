import { useMemo } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { navigation } from '@/handles/navigation';
import { useAppSelector, useCanEdit } from '@/store/hooks';
import { ROLE } from '@/store/roles';
import { listUsers } from '@/store/selectors/homeConfigSelectors';
import { isAdminSelector } from '@/store/selectors/memberSelectors';
import type { HomeUser } from '@/store/types';
import { userStrings } from '@/strings';
import { Body, ButtonOverlay, CustomNavBar, FormRow, Row, TabPage, TabView } from '@/ui';
import { isTablet, tabbarHeightContain } from '@/ui/layout';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { useAddMember } from './useAddMember';

/** Lists the members of the home and, on a second tab, the removed ones. */
export function UserConfigTabs() {
  const users = useAppSelector(listUsers);
  const isAdmin = useAppSelector(isAdminSelector);
  const canEdit = useCanEdit();
  const [active, removed] = useMemo(
    () => [users.filter(isActive), users.filter((user) => !isActive(user))],
    [users],
  );
  const addMember = useAddMember();
  return (
    <Body rightImage paddingLeft={false}>
      <CustomNavBar title={userStrings.users} />
      <TabView>
        <TabPage key="active" tabLabel={userStrings.userList}>
          <MemberList users={active} canOpen={isAdmin} onAdd={isAdmin ? addMember : undefined} />
        </TabPage>
        <TabPage key="removed" tabLabel={userStrings.useDelete}>
          <MemberList users={removed} canOpen={canEdit} isDimmed />
        </TabPage>
      </TabView>
    </Body>
  );
}

const isActive = ({ enable }: HomeUser) => Number(enable) === 1;

interface MemberListProps {
  users: HomeUser[];
  canOpen: boolean;
  isDimmed?: boolean;
  onAdd?: () => void;
}

const MemberList = ({ users, canOpen, isDimmed = false, onAdd }: MemberListProps) => (
  <FlatList
    data={users}
    extraData={canOpen}
    keyExtractor={({ userid }, index) => String(userid ?? index)}
    renderItem={({ item: { userid, email, phone, name, admin } }) => {
      const MemberRow = canOpen ? FormRow : Row;
      return (
        <MemberRow
          height={64}
          borderRadius
          leftTitle={email || phone || name || String(userid)}
          subTitle={Number(admin) === ROLE.ADMIN ? userStrings.admin : userStrings.user}
          style={isDimmed && styles.dimmed}
          onPress={canOpen ? () => navigation.open('addOrEditUser', { userid }) : undefined}
        />
      );
    }}
    ListEmptyComponent={<EmptyListMessage text={emptyStrings.members} />}
    ListFooterComponent={onAdd ? <ButtonOverlay title={userStrings.addAcount} onPress={onAdd} /> : null}
    contentContainerStyle={styles.list}
  />
);

const styles = StyleSheet.create({
  list: { gap: 8, padding: 16, paddingBottom: isTablet ? 16 : tabbarHeightContain + 16 },
  dimmed: { opacity: 0.6 },
});
