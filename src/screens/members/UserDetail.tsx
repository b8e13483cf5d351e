import isEqual from 'fast-deep-equal';
import { useEffect, useRef } from 'react';
import { connection } from '@/connection';
import { hasSucceeded, runWithLoading, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { updates } from '@/platform/updates';
import { getLatestRecord } from '@/store/edits/sentChanges';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { getAccessExpiry, ROLE, USER_TYPE } from '@/store/roles';
import { findMember, isCurrentPassword, selectSignedInUserId } from '@/store/selectors/memberSelectors';
import type { HomeUser, Id } from '@/store/types';
import { userStrings } from '@/strings';
import { ButtonOverlay, DeleteButton, EditorScreen, FormRow, Row, RowGroup } from '@/ui';
import { askForText } from '@/ui/dialog/askForText';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { common } from '@/ui/theme';
import type { MemberType } from './SelectTypeUser';

/** Details of a member, whom an administrator can change, remove and restore here. */
export function UserDetail({ userid }: { userid?: Id }) {
  const user = useAppSelector(({ homeConfig }) => findMember(homeConfig.users, userid));
  const ownId = useAppSelector(selectSignedInUserId);
  const store = useAppStore();
  const homeName = useAppSelector(({ homeStatus }) => homeStatus.home_name);
  const isMissing = useRef(!user).current;
  useEffect(() => {
    if (isMissing) navigation.back();
  }, [isMissing]);
  if (!user)
    return (
      <EditorScreen title={userStrings.users} tabLabel={userStrings.information}>
        <EmptyListMessage text={userStrings.userDeleted} />
      </EditorScreen>
    );

  const isActive = Number(user.enable) === 1;
  const canManage = String(user.userid) !== String(ownId) && Number(user.admin) !== ROLE.ADMIN;
  const locked = { isLocked: !canManage || !isActive, disableOpacity: 0.4 };

  return (
    <EditorScreen title={userStrings.users} tabLabel={userStrings.information}>
      <RowGroup>
        <Row leftTitle={userStrings.name} rightTitle={user.name} />
        <Row leftTitle={userStrings.email} rightTitle={user.email} />
        <Row leftTitle={userStrings.phoneNumber} rightTitle={user.phone} />
      </RowGroup>
      <RowGroup>
        <Row leftTitle={userStrings.hc} rightTitle={homeName} />
        <FormRow
          {...locked}
          leftTitle={userStrings.type}
          rightTitle={getTypeText(user)}
          onPress={() => openTypePicker(getLatestRecord(store.getState(), 'users', user.userid) ?? user)}
        />
        <FormRow
          {...locked}
          leftTitle={userStrings.decentrallization}
          onPress={() => navigation.open('selectDecentralization', { user })}
        />
      </RowGroup>
      {canManage && isActive && (
        <DeleteButton title={userStrings.delete} onPress={() => confirmRemoveOrRestore(user, true)} />
      )}
      {canManage && !isActive && (
        <ButtonOverlay
          color={palette.COLOR_TEXT_SUCCESS}
          title={userStrings.recovery}
          onPress={() => confirmRemoveOrRestore(user, false)}
        />
      )}
    </EditorScreen>
  );
}

function getTypeText({ admin, user_type }: HomeUser): string {
  if (Number(admin) === ROLE.ADMIN) return userStrings.admin;
  if (Number(user_type) === USER_TYPE.GUEST) return userStrings.guest;
  return Number(user_type) === USER_TYPE.SUPPORTER ? userStrings.supporter : userStrings.user;
}

function openTypePicker(user: HomeUser): void {
  const lastDay = getAccessExpiry(user);
  navigation.open('selectTypeUser', {
    admin: user.admin,
    userid: user.userid as Id,
    typeUser: user.user_type,
    expire_time: lastDay ? new Date(lastDay * 1000) : undefined,
    onChangeTypeUser: (type) => void changeType(type, user),
  });
}

async function changeType({ userid, admin, userType, expiry }: MemberType, opened: HomeUser): Promise<void> {
  const isPlainMember = admin !== ROLE.ADMIN;
  const isTimed = isPlainMember && userType !== USER_TYPE.USER;
  const member = {
    userid,
    admin,
    ...(isPlainMember && { user_type: userType }),
    ...(isTimed && expiry !== undefined && { expire_time: expiry }),
  };
  // The member's type and last day belong together, so both are sent even if only one has changed. With `opened`,
  // `shareUser` would replace the unchanged one with the latest stored value, which another user may have set.
  const unchangedRecord = isEqual({ ...opened, ...member }, opened) ? opened : undefined;
  const { isDone, canClose } = await runWithLoading(() => connection.shareUser([member], unchangedRecord), {
    done: userStrings.successChangeUser,
    isDone: hasSucceeded,
  });
  if (canClose) navigation.back();
  // By making the member the administrator, the user has lost that role. The restart updates all screens.
  if (isDone && !isPlainMember) requestAnimationFrame(() => void updates.restart().catch(() => {}));
}

/** Removes an active member or restores a removed one, after asking for the user's own password. */
function confirmRemoveOrRestore({ userid }: HomeUser, isActive: boolean): void {
  askForText({
    title: userStrings.confirmPassword,
    placeholder: userStrings.password,
    isPassword: true,
    async onConfirm(typed) {
      if (!isCurrentPassword(connection.getStore().getState(), typed)) {
        showMessage(userStrings.errorPassword);
        return;
      }
      const { isDone } = await runWithLoading(
        () => connection.shareUser([{ userid, enable: isActive ? 0 : 1 }]),
        {
          done: isActive ? userStrings.successDeleteUser : userStrings.successKhoiPhucUser,
          isDone: hasSucceeded,
        },
      );
      if (isDone) navigation.back();
    },
  });
}

const palette = common();
