/*
 * Lays out the profile form, while useProfile holds the data and the steps of saving. Fields
 * report their edits as partial changes through change, and the Done button calls save. If a code
 * is required, the hook calls back to open the dialog, whose buttons lead to save again or to
 * confirm. After the confirmation the hook calls back to close it.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { dismissOnDrag } from '@/platform/input/dismissOnDrag';
import { formatDay } from '@/store/selectors/groupByDay';
import { commonStrings, settingStrings } from '@/strings';
import {
  Body,
  ButtonLabelBorder,
  CustomNavBar,
  InputPhoneCode,
  KeyBoardScroll,
  Row,
  RowInput,
  tabBarPadding,
} from '@/ui';
import type { DialogHandle } from '@/ui/dialog/Alert';
import { useUnsavedWarning } from '@/ui/editing/unsavedChanges';
import { useDebouncedPress } from '@/ui/press/useDebouncedPress';
import { paneWidth } from '@/ui/screenSize';
import { CodeDialog } from './CodeDialog';
import { ProfilePicture } from './ProfilePicture';
import { useProfile } from './useProfile';

/** Screen with the user's profile: picture, name, email address and phone number. */
export function UserInfoView() {
  // The hook has no access to the dialog, so its two callbacks below reach it through this ref.
  const codeDialog = useRef<DialogHandle>(null);
  const { user, country, form, change, codeError, isCodeResent, canSave, save, confirm } = useProfile({
    onCodeRequired: () => codeDialog.current?.open(),
    onConfirmed: () => codeDialog.current?.close(),
  });
  // The same flag enables the Done button, so the warning about unsaved changes and the button
  // agree.
  useUnsavedWarning(canSave);
  // Keeps quick repeated presses on Done from saving more than once. Resending from the dialog
  // calls save directly.
  const saveDebounced = useDebouncedPress(save);
  // The phone number is a fixed row if the stored user has one, and otherwise an input with a
  // country code. Both conditions test the stored user and not the form, so typing a number
  // doesn't swap the input for the row. The creation date is in seconds and Date expects
  // milliseconds, so 1700000000 becomes 1700000000000; a missing or zero date leaves the text
  // empty.
  return (
    <Body>
      <CustomNavBar
        title={settingStrings.accountInfo}
        renderRight={() => (
          <ButtonLabelBorder title={commonStrings.done} disable={!canSave} onPress={saveDebounced} />
        )}
      />
      <KeyBoardScroll
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={dismissOnDrag}
        contentContainerStyle={styles.page}
      >
        <ProfilePicture
          stored={user.avatar}
          picked={form.picture}
          onPick={(picture) => change({ picture })}
        />
        <View style={styles.rows}>
          <RowInput
            leftRightRatio={false}
            leftTitle={commonStrings.name}
            placeholder={commonStrings.inputYourname}
            maxLength={25}
            value={form.name}
            onChangeText={(name) => change({ name })}
          />
          <Row
            leftTitle={commonStrings.createDate}
            rightTitle={user.created_at ? formatDay(new Date(user.created_at * 1000)) : ''}
          />
          <RowInput
            leftRightRatio={false}
            leftTitle={commonStrings.email}
            placeholder={commonStrings.inputYourEmail}
            maxLength={50}
            inputMode="email"
            autoCapitalize="none"
            value={form.email}
            onChangeText={(email) => change({ email })}
          />
          {!!user.phone && <Row leftTitle={commonStrings.phonenumber} rightTitle={user.phone} />}
        </View>
        {!user.phone && (
          <InputPhoneCode
            width={paneWidth - 32}
            height={55}
            borderRadius={10}
            accessibilityLabel={commonStrings.phonenumber}
            placeholder={commonStrings.inputYourPhone}
            country={country}
            onChangeCountry={({ callingCode }) => change({ callingCode })}
            value={form.phone}
            onChangeText={(phone) => change({ phone })}
          />
        )}
      </KeyBoardScroll>
      <CodeDialog
        ref={codeDialog}
        isResent={isCodeResent}
        error={codeError}
        onResend={() => save(true)}
        onConfirm={confirm}
      />
    </Body>
  );
}

/**
 * The phone input's width of paneWidth - 32 relies on the page's padding of 16 on both sides, so
 * change them together.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 16, padding: 16, paddingBottom: tabBarPadding },
  rows: { borderRadius: 10, overflow: 'hidden' },
});
