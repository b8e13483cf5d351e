/*
 * Asks for the account to share with, given as an email address or as a phone number with its
 * country. Input is written straight into the `draft` object that the caller owns, so the caller
 * reads the result from there and no submit callback is needed. The form's own state serves only
 * to render again after such a write.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { userStrings } from '@/strings';
import { Checkbox, Input, InputPhoneCode } from '@/ui';
import type { Country } from '@/ui/inputs/CountryList';
import { windowSize } from '@/ui/screenSize';
import { common } from '@/ui/theme';

const MARGIN = 16;
/** The width of the dialog around the form. */
export const ACCOUNT_FORM_WIDTH = Math.min(windowSize.width - 24, 340);

/** Content of the form. Stored outside the form, which is unmounted while an error message is shown. */
export interface AccountDraft {
  /**
   * An email address or a phone number, depending on `shareByEmail`.
   */
  user: string;
  shareByEmail: boolean;
  /**
   * Survives a switch to email, so it is still chosen on switching back.
   */
  country: Country;
}

export function AccountForm({ draft }: { draft: AccountDraft }) {
  // React doesn't notice a change inside `draft`. Each new {} differs from the last by identity,
  // so setting it forces a render.
  const [, redraw] = useState({});
  const change = (changes: Partial<AccountDraft>) => {
    Object.assign(draft, changes);
    redraw({});
  };
  // Shared by both inputs. At the full dialog width of 340, the margins of 16 on both sides leave
  // 308.
  const inputProps = {
    width: ACCOUNT_FORM_WIDTH - 2 * MARGIN,
    autoFocus: true,
    value: draft.user,
    onChangeText: (user: string) => change({ user }),
  };
  // Switching the checkbox empties `user`, so that an email address doesn't end up in the phone
  // field or the reverse. It also mounts the other input, so `autoFocus` takes effect again.
  return (
    <View style={styles.form}>
      <Text role="heading" style={styles.title}>
        {userStrings.titleShareuser}
      </Text>
      <Checkbox
        title={userStrings.shareByEmail}
        isCheck={draft.shareByEmail}
        titleColor={palette.ALERT_COLOR_TEXT}
        onChange={({ checked }) => change({ shareByEmail: checked, user: '' })}
      />
      {draft.shareByEmail ? (
        <Input
          {...inputProps}
          key="email"
          placeholder={userStrings.inputEmail}
          keyboardType="email-address"
          autoCapitalize="none"
          maxLength={50}
        />
      ) : (
        <InputPhoneCode
          {...inputProps}
          key="phone"
          placeholder={userStrings.phonenumber}
          country={draft.country}
          onChangeCountry={(country) => change({ country })}
        />
      )}
    </View>
  );
}

const palette = common();
const styles = StyleSheet.create({
  form: { gap: 12, padding: MARGIN },
  title: {
    textAlign: 'center',
    color: palette.ALERT_COLOR_TEXT,
    fontSize: palette.FONT_SIZE_TITLE,
    fontWeight: palette.FONT_WEIGHT_HEADER,
  },
});
