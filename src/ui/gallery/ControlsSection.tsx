import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  Body,
  Button,
  ButtonIcon,
  ButtonLabel,
  ButtonLabelBorder,
  ButtonOverlay,
  Checkbox,
  Input,
  InputPassword,
  InputPhoneCode,
} from '..';

const nothing = () => {};

export function ControlsSection() {
  const [text, setText] = useState('');
  const [password, setPassword] = useState('');
  const [phone, setPhone] = useState('');
  const [isChecked, setIsChecked] = useState(false);
  return (
    <Body>
      <ScrollView contentContainerStyle={styles.page}>
        <Button title="Login" onPress={nothing} />
        <Button title="Disabled" disable />
        <ButtonLabel title="Register" firstTitle="No account?" onPress={nothing} />
        <View style={styles.line}>
          <ButtonIcon iconName="add" onPress={nothing} />
          <ButtonIcon iconName="settings" onPress={nothing} />
          <ButtonIcon iconName="play-arrow" size={40} backgroundColor="#008AEE" onPress={nothing} />
          <ButtonIcon iconName="home" disable />
          <ButtonLabelBorder title="Done" onPress={nothing} />
          <ButtonLabelBorder title="Edit" disable />
        </View>
        <ButtonOverlay title="Save" onPress={nothing} />
        <ButtonOverlay title="Wait" disable loading />
        <ButtonOverlay title="Active" isActive onPress={nothing} />
        <Input leftIconName="email" placeholder="Email" value={text} onChangeText={setText} />
        <InputPassword placeholder="Password" value={password} onChangeText={setPassword} />
        <InputPhoneCode placeholder="Phone number" value={phone} onChangeText={setPhone} />
        <Checkbox
          title="Login with email?"
          isCheck={isChecked}
          onChange={({ checked }) => setIsChecked(checked)}
        />
        <Checkbox title="I agree to the " title2="Terms of Service" isCheck onPressTitle={nothing} />
      </ScrollView>
    </Body>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 10 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
