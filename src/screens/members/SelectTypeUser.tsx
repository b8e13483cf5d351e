import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { confirm } from '@/handles/feedback';
import { padTwoDigits } from '@/store/automations/dateTimeUtils';
import { ROLE, USER_TYPE } from '@/store/roles';
import type { Id } from '@/store/types';
import { userStrings } from '@/strings';
import { ActionSheet, ChoiceRow, EditorScreen, RowGroup } from '@/ui';
import { Calendar } from '@/ui/calendar/Calendar';
import type { CalendarDay } from '@/ui/calendar/monthDays';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { common } from '@/ui/theme';

export interface MemberType {
  userid: Id;
  admin: number;
  userType: number;
  /** Unix time in seconds. Undefined if the access doesn't end. */
  expiry?: number;
}

interface SelectTypeUserProps {
  userid: Id;
  admin?: Id;
  typeUser?: Id;
  /** Current end of the member's access, if it has one. */
  expire_time?: Date;
  onChangeTypeUser: (type: MemberType) => void;
}

/** Screen for a member's role in the home and the last day of their access. */
export function SelectTypeUser({ userid, expire_time, onChangeTypeUser, ...member }: SelectTypeUserProps) {
  const before = {
    typeAccount: Number(member.admin ?? ROLE.USER),
    typeUser: Number(member.typeUser ?? USER_TYPE.USER),
  };
  const [typeAccount, setTypeAccount] = useState(before.typeAccount);
  const [typeUser, setTypeUser] = useState(before.typeUser);
  const [pickedDay, setPickedDay] = useState<CalendarDay>();
  const calendar = useRef<SheetHandle>(null);
  const isAdmin = typeAccount === ROLE.ADMIN;
  const isUnlimited = !pickedDay && !expire_time && before.typeUser !== USER_TYPE.USER;
  const lastDay = pickedDay ?? getCalendarDay(expire_time ?? new Date());

  const done = () => {
    const expiry = pickedDay || !expire_time ? getEndOfDay(lastDay) : expire_time;
    const report = () =>
      onChangeTypeUser({
        userid,
        admin: typeAccount,
        userType: typeUser,
        expiry: isUnlimited ? undefined : Math.trunc(expiry.getTime() / 1000),
      });
    if (isAdmin) {
      confirm({ title: userStrings.warning, message: userStrings.warningChangeAdmin, onConfirm: report });
    } else report();
  };

  const choose = (type: number) => {
    setTypeUser(type);
    setPickedDay(undefined);
  };
  const expiryText = isUnlimited
    ? userStrings.noExpireTime
    : `${userStrings.expireTime}: ${formatCalendarDay(lastDay)}`;
  const renderTimedRow = (type: number, title: string) => (
    <ChoiceRow
      leftTitle={title}
      rightTitle={typeUser === type ? expiryText : undefined}
      // Small, because there is little space beside the longer titles.
      rightTitleStyle={styles.expiry}
      isActive={typeUser === type}
      onPress={() => (typeUser === type ? calendar.current?.show() : choose(type))}
    />
  );

  return (
    <EditorScreen
      title={userStrings.users}
      tabLabel={userStrings.information}
      isUnsaved={!!pickedDay || typeAccount !== before.typeAccount || typeUser !== before.typeUser}
      onDone={done}
      overlay={
        <ActionSheet
          ref={calendar}
          title={userStrings.chooseExpireTime}
          renderMiddle={() => (
            <Calendar
              value={lastDay}
              earliest={getCalendarDay(new Date())}
              onChange={(day) => {
                calendar.current?.hide();
                setPickedDay(day);
              }}
            />
          )}
          bottomTitle={userStrings.cancel}
          defaultWidth
        />
      }
    >
      <RowGroup>
        <ChoiceRow
          leftTitle={userStrings.admin}
          isActive={isAdmin}
          onPress={() => setTypeAccount(ROLE.ADMIN)}
        />
        <ChoiceRow
          leftTitle={userStrings.user}
          isActive={!isAdmin}
          onPress={() => setTypeAccount(ROLE.USER)}
        />
      </RowGroup>
      {!isAdmin && (
        <RowGroup>
          <ChoiceRow
            leftTitle={userStrings.normalUser}
            isActive={typeUser === USER_TYPE.USER}
            onPress={() => choose(USER_TYPE.USER)}
          />
          {renderTimedRow(USER_TYPE.GUEST, userStrings.guest)}
          {renderTimedRow(USER_TYPE.SUPPORTER, userStrings.supporter)}
        </RowGroup>
      )}
    </EditorScreen>
  );
}

const getCalendarDay = (date: Date): CalendarDay => ({
  year: date.getFullYear(),
  month: date.getMonth() + 1,
  day: date.getDate(),
});

/** Returns the last second of the day, so that access includes the whole day. */
const getEndOfDay = ({ year, month, day }: CalendarDay) => new Date(year, month - 1, day, 23, 59, 59);

const formatCalendarDay = ({ year, month, day }: CalendarDay) =>
  `${padTwoDigits(day)}/${padTwoDigits(month)}/${year}`;

const styles = StyleSheet.create({ expiry: { fontSize: common().FONT_SIZE_SMALL } });
