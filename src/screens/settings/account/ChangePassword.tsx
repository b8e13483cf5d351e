/*
 * Collects the old password and the new one with its confirmation, checks them on the phone and
 * then has the connection change them. An input error ends the attempt before a request is made,
 * and a failed request leaves the fields filled for another try. After a success the connection
 * gets the new password, and the form is cleared or closed.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { connection } from '@/connection';
import { hasSucceeded, runWithLoading, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { authStrings } from '@/strings';
import { Button, EditorScreen, InputPassword } from '@/ui';
import type { FieldHandle } from '@/ui/inputs/FieldFrame';
import { findPasswordError, NewPasswordFields } from '@/ui/inputs/NewPasswordFields';
import { isTablet } from '@/ui/layout';

/**
 * Serves as the first value and as the cleared one. It needs both keys, because the check for
 * unsaved input and the request read them.
 */
const EMPTY = { password: '', confirmation: '' };

export function ChangePassword() {
  const [oldPassword, setOldPassword] = useState('');
  const [newPassword, setNewPassword] = useState(EMPTY);
  // Lets the submit key of the old password's field move the focus to the new password.
  const newField = useRef<FieldHandle>(null);

  const change = async () => {
    // The old password is checked first. One made of spaces alone counts as missing, but a valid
    // one is sent as typed, without trimming.
    const error = oldPassword.trim() ? findPasswordError(newPassword) : authStrings.errorOldPasswordIsNull;
    if (error) {
      showMessage(error);
      return;
    }
    // These are the values from the moment of the press. Typing during the request doesn't change
    // them, so the password passed on afterwards is the one that was sent.
    const { password, confirmation } = newPassword;
    const { isDone } = await runWithLoading(
      () =>
        connection.changePassword({
          password_old: oldPassword,
          password_new: password,
          password_retype: confirmation,
        }),
      { done: authStrings.successChangePassword, isDone: hasSucceeded },
    );
    if (!isDone) return;
    // Must come after the check for success, or the connection would get a password that the
    // change didn't establish.
    connection.userChangePassword(password);
    if (isTablet) {
      // On a tablet the form stays open beside the list, so it is only cleared.
      setOldPassword('');
      // With all three fields empty, isUnsaved turns false and the open form no longer counts as
      // edited.
      setNewPassword(EMPTY);
    } else navigation.back();
  };

  return (
    <EditorScreen
      title={authStrings.titleChangePassword}
      tabLabel={authStrings.titleSetup}
      isUnsaved={!!(oldPassword || newPassword.password || newPassword.confirmation)}
    >
      <View role="form" style={styles.form}>
        <InputPassword
          autoComplete="current-password"
          placeholder={authStrings.oldPassword}
          submitBehavior="submit"
          onSubmitEditing={() => newField.current?.focus()}
          value={oldPassword}
          onChangeText={setOldPassword}
        />
        <NewPasswordFields
          ref={newField}
          placeholder={authStrings.newPassword}
          value={newPassword}
          onChange={setNewPassword}
        />
        <Button title={authStrings.resetPassword} onPress={change} />
      </View>
    </EditorScreen>
  );
}

const styles = StyleSheet.create({ form: { alignItems: 'center', gap: 16 } });
