/*
 * Lays out buttons, text fields and checkboxes in their normal, disabled, loading and active
 * states. The fields and the first checkbox are controlled: a change goes into this section's
 * state and comes back as the new value on the next render.
 */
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

/**
 * Stands in wherever a control needs a press handler but the press has no result to show.
 */
const noop = () => {};

export function ControlsSection() {
  // Each field has its own state, so typing in one leaves the other two alone.
  const [text, setText] = useState('');
  const [password, setPassword] = useState('');
  const [phone, setPhone] = useState('');
  // Belongs to the first checkbox only. The second has a fixed `isCheck` and handles just the
  // presses on its title.
  const [isChecked, setIsChecked] = useState(false);
  return (
    <Body>
      <ScrollView contentContainerStyle={styles.page}>
        <Button title="Login" onPress={noop} />
        <Button title="Disabled" disable />
        <ButtonLabel title="Register" firstTitle="No account?" onPress={noop} />
        <View style={styles.line}>
          <ButtonIcon iconName="add" onPress={noop} />
          <ButtonIcon iconName="settings" onPress={noop} />
          <ButtonIcon iconName="play-arrow" size={40} backgroundColor="#008AEE" onPress={noop} />
          <ButtonIcon iconName="home" disable />
          <ButtonLabelBorder title="Done" onPress={noop} />
          <ButtonLabelBorder title="Edit" disable />
        </View>
        <ButtonOverlay title="Save" onPress={noop} />
        <ButtonOverlay title="Wait" disable loading />
        <ButtonOverlay title="Active" isActive onPress={noop} />
        <Input leftIconName="email" placeholder="Email" value={text} onChangeText={setText} />
        <InputPassword placeholder="Password" value={password} onChangeText={setPassword} />
        <InputPhoneCode placeholder="Phone number" value={phone} onChangeText={setPhone} />
        <Checkbox
          title="Login with email?"
          isCheck={isChecked}
          onChange={({ checked }) => setIsChecked(checked)}
        />
        <Checkbox title="I agree to the " title2="Terms of Service" isCheck onPressTitle={noop} />
      </ScrollView>
    </Body>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 10 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
