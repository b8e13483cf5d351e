/*
 * Shows two kinds of page body in the gallery: a pair of `Body` variants side by side with the
 * same picture, and a sign-in body around a text field. One index feeds both halves, so a press on
 * the button changes them together.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { BACKGROUND_PICTURES } from '@/store/packagedPictures';
import { Body, BodyLogin } from '../bodies';
import { ButtonLabelBorder } from '../buttons';

export function BackgroundsSection() {
  const [index, setIndex] = useState(0);
  // The remainder starts over after the last picture: with 4 pictures, index 3 gives (3 + 1) % 4 =
  // 0.
  const next = () => setIndex((index + 1) % BACKGROUND_PICTURES.length);
  const picture = BACKGROUND_PICTURES[index];
  return (
    <View style={styles.halves}>
      <Body imageBackground={picture}>
        <ButtonLabelBorder title={`Picture ${index + 1}`} onPress={next} />
      </Body>
      <Body imageBackground={picture} rightImage paddingLeft={false} brightness={0} />
    </View>
  );
}

export const SignInSection = () => (
  <BodyLogin>
    <TextInput
      aria-label="Field"
      placeholder="A tap beside the field closes the keyboard"
      style={styles.field}
    />
  </BodyLogin>
);

const styles = StyleSheet.create({
  halves: { flex: 1, flexDirection: 'row' },
  field: { margin: 40, padding: 12, backgroundColor: '#fff' },
});
