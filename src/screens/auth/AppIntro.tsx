import { Image, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { navigation } from '@/handles/navigation';
import { setFirstInstall } from '@/store/actions/configActions';
import { useAppDispatch } from '@/store/hooks';
import { AppIntro as Slides } from '@/ui';
import { ParallaxLayer } from '@/ui/tabViews/AppIntro';
import { common, imgs } from '@/ui/theme';

interface Slide {
  title: string;
  description: string;
  color: string;
  /** Pictures of the slide. Sizes and offsets from the centre are fractions of the picture area's shorter side. */
  pictures: { size: number; x: number; y: number; level: number }[];
}

const slides: Slide[] = [
  {
    title: 'Many devices, One app',
    description: 'Monitor and control the smart home devices, anytime, anywhere',
    color: '#2B6CB0',
    pictures: [
      { size: 0.8, x: 0, y: 0.06, level: 8 },
      { size: 0.3, x: -0.34, y: -0.3, level: 36 },
      { size: 0.22, x: 0.36, y: -0.36, level: 60 },
    ],
  },
  {
    title: 'Control home with one click',
    description: 'Effortlessly connect to your smart appliances with one touch of a button',
    color: '#6B4FA0',
    pictures: [
      { size: 0.66, x: -0.14, y: 0.1, level: 12 },
      { size: 0.38, x: 0.3, y: -0.22, level: 44 },
    ],
  },
  {
    title: 'Make it smarter',
    description: 'Create scenes or program rules to automate lighting, curtains, fans and more',
    color: '#1F7A78',
    pictures: [
      { size: 0.5, x: 0, y: -0.2, level: 8 },
      { size: 0.38, x: -0.28, y: 0.22, level: 28 },
      { size: 0.38, x: 0.28, y: 0.22, level: 48 },
    ],
  },
  {
    title: 'Be safe and secure',
    description: 'Receive alerts for problematic events such as gas leakage or high level of CO.',
    color: '#A8483B',
    pictures: [
      { size: 0.76, x: 0, y: 0.08, level: 8 },
      { size: 0.2, x: -0.38, y: -0.2, level: 32 },
      { size: 0.16, x: 0.12, y: -0.38, level: 48 },
      { size: 0.24, x: 0.4, y: -0.22, level: 64 },
    ],
  },
];

/** Introduction to the app's features, shown before the first sign-in. */
export function AppIntro() {
  const dispatch = useAppDispatch();
  const finish = () => {
    dispatch(setFirstInstall(false));
    navigation.open('login');
  };
  return (
    <Slides onSkipBtnClick={finish} onDoneBtnClick={finish}>
      {slides.map((slide) => (
        <IntroSlide key={slide.title} {...slide} />
      ))}
    </Slides>
  );
}

function IntroSlide({ title, description, color, pictures }: Slide) {
  const { width, height } = useWindowDimensions();
  const side = Math.min(width, height / 2);
  return (
    <View style={[styles.slide, { backgroundColor: color }]}>
      <View style={styles.half}>
        {pictures.map(({ size, x, y, level }) => (
          <ParallaxLayer key={level} level={level} style={styles.layer}>
            <Image
              source={imgs().splash}
              style={{
                width: side * size,
                height: side * size,
                transform: [{ translateX: side * x }, { translateY: side * y }],
              }}
            />
          </ParallaxLayer>
        ))}
      </View>
      <View style={[styles.half, styles.texts]}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Text style={styles.description}>{description}</Text>
      </View>
    </View>
  );
}

const palette = common();

const styles = StyleSheet.create({
  slide: { flex: 1, overflow: 'hidden' },
  half: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  layer: { position: 'absolute' },
  texts: { justifyContent: 'flex-start', paddingTop: 32, paddingHorizontal: 32 },
  title: {
    color: 'white',
    fontSize: palette.FONT_SIZE_HUGE,
    fontWeight: palette.FONT_WEIGHT_HEADER,
    textAlign: 'center',
  },
  description: {
    maxWidth: 420,
    marginTop: 16,
    color: 'white',
    fontSize: palette.FONT_SIZE_TITLE,
    lineHeight: palette.FONT_SIZE_TITLE * 1.5,
    textAlign: 'center',
  },
});
