/*
 * Fills the app intro with four slides that differ only in their background colour. The colour is
 * also the React key, so it must be unique. The picture and the title sit in separate parallax
 * layers whose levels have opposite signs, 25 and -15.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { AppIntro } from '..';
import { ParallaxLayer } from '../tabViews/AppIntro';
import { imgs } from '../theme';

export const IntroSection = () => (
  <AppIntro>
    {['#174E91', '#1f7a8c', '#5b3a8c', '#323656'].map((backgroundColor) => (
      <View key={backgroundColor} style={[styles.slide, { backgroundColor }]}>
        <ParallaxLayer level={25}>
          <Image source={imgs().splash} style={styles.picture} />
        </ParallaxLayer>
        <ParallaxLayer level={-15}>
          <Text style={styles.title}>Control everything</Text>
        </ParallaxLayer>
      </View>
    ))}
  </AppIntro>
);

const styles = StyleSheet.create({
  slide: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24 },
  picture: { width: 160, height: 160 },
  title: { color: 'white', fontSize: 24 },
});
