import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { showMessage } from '@/handles/feedback';
import { cleanCode } from '@/store/services/cleanCode';
import { authStrings } from '@/strings';
import { Button, ButtonLabel, Input } from '@/ui';
import { common } from '@/ui/theme';

interface VerifyCodeFormProps {
  /** Phone number or email address that the code was sent to. */
  sentTo?: string;
  onNext: (code: string) => void;
  onResend: () => void;
}

/** Asks for the code that the cloud has sent to the user. */
export function VerifyCodeForm({ sentTo, onNext, onResend }: VerifyCodeFormProps) {
  const [code, setCode] = useState('');
  const next = () => (code.trim() ? onNext(code) : showMessage(authStrings.errorConfirmCodeIsNull));
  const resend = () => {
    // The typed code becomes invalid when the cloud sends a new one.
    setCode('');
    onResend();
  };
  return (
    <>
      <Text style={styles.sentTo}>{`${authStrings.codeSentTo} ${sentTo}`}</Text>
      <Input
        placeholder={authStrings.verifyCode}
        leftIconName="vpn-key"
        keyboardType="numeric"
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        returnKeyType="done"
        onSubmitEditing={next}
        value={code}
        onChangeText={(text) => setCode(cleanCode(text))}
      />
      <Button title={authStrings.next} onPress={next} />
      <ButtonLabel firstTitle={authStrings.chuaNhanDuocMa} title={authStrings.resend} onPress={resend} />
    </>
  );
}

const palette = common();

const styles = StyleSheet.create({
  sentTo: { textAlign: 'center', color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_CONTENT },
});
