import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { showMessage } from '@/handles/feedback';
import { authStrings } from '@/strings';
import { Button, ButtonLabel, Input } from '@/ui';

interface VerifyCodeFormProps {
  onNext: (code: string) => void;
  onResend: () => void;
}

/** Asks for the code that the cloud has sent to the user. */
export function VerifyCodeForm({ onNext, onResend }: VerifyCodeFormProps) {
  const [code, setCode] = useState('');
  const next = () => (code.trim() ? onNext(code) : showMessage(authStrings.errorConfirmCodeIsNull));
  return (
    <>
      <Input
        placeholder={authStrings.verifyCode}
        leftIconName="vpn-key"
        keyboardType="numeric"
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        maxLength={6}
        returnKeyType="done"
        value={code}
        onChangeText={setCode}
      />
      <Button title={authStrings.next} onPress={next} />
      <ButtonLabel
        firstTitle={authStrings.chuaNhanDuocMa}
        title={authStrings.resend}
        onPress={onResend}
        style={styles.resend}
      />
    </>
  );
}

const styles = StyleSheet.create({ resend: { flexWrap: 'wrap', justifyContent: 'center' } });
