import { Quicksand_300Light } from '@expo-google-fonts/quicksand/300Light';
import { Quicksand_400Regular } from '@expo-google-fonts/quicksand/400Regular';
import { Quicksand_500Medium } from '@expo-google-fonts/quicksand/500Medium';
import { Quicksand_600SemiBold } from '@expo-google-fonts/quicksand/600SemiBold';
import { Quicksand_700Bold } from '@expo-google-fonts/quicksand/700Bold';
import { Asset } from 'expo-asset';
import { Text, type TextProps } from 'react-native';

/** The browser downloads a weight when a text first uses it. */
const WEIGHTS = {
  300: Quicksand_300Light,
  400: Quicksand_400Regular,
  500: Quicksand_500Medium,
  600: Quicksand_600SemiBold,
  700: Quicksand_700Bold,
};
for (const [weight, file] of Object.entries(WEIGHTS)) {
  document.fonts.add(new FontFace('Quicksand', `url(${Asset.fromModule(file).uri})`, { weight }));
}

/** In the browser, `Text` is an object whose `render` function can be wrapped. */
const text = Text as unknown as { render: (props: TextProps, ref: unknown) => unknown };
const { render } = text;

export function setFont(fontFamily: string): void {
  // `sans-serif` is used until the font has loaded.
  const font = { fontFamily: `${fontFamily}, sans-serif` };
  text.render = (props, ref) => render({ ...props, style: [font, props.style] }, ref);
}
