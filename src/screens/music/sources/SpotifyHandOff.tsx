import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { openApp } from '@/platform/phone/otherApps';
import { speakerStrings } from '@/strings';
import { Button } from '@/ui';
import { common, imgs } from '@/ui/theme';
import { usePlayerInset } from './usePlayerInset';

const SPOTIFY = { address: 'spotify://', androidPackage: 'com.spotify.music', appStoreId: '324684580' };

/** Explains how to play music from the Spotify app on the home's speakers, and opens that app. */
export function SpotifyHandOff() {
  const steps = [speakerStrings.spotifyIntro1, speakerStrings.spotifyIntro2, speakerStrings.spotifyIntro3];
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: usePlayerInset() + 12 }]}>
      <Image source={imgs().spotifyLogo} style={styles.logo} />
      <Text role="heading" style={styles.title}>
        {speakerStrings.spotifyTitle1}
      </Text>
      <Text style={styles.subtitle}>{speakerStrings.spotifyTitle2}</Text>
      <Button
        title="Spotify"
        backgroundColor="#1DB954"
        color="white"
        onPress={() => openApp(SPOTIFY).catch(() => {})}
      />
      <View style={styles.steps}>
        {steps.map((text, index) => (
          <View key={text} style={styles.step}>
            <View style={styles.disc}>
              <Text style={styles.number}>{index + 1}</Text>
            </View>
            <Text style={styles.text}>{text}</Text>
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

const palette = common();

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 20, paddingTop: 20, paddingHorizontal: 24 },
  logo: { width: 94, height: 94 },
  title: { textAlign: 'center', fontSize: 24, fontWeight: 'bold', color: palette.COLOR_TEXT_NORMAL },
  subtitle: { textAlign: 'center', fontSize: 18, color: palette.COLOR_TEXT_NORMAL },
  steps: { width: '100%', maxWidth: 560, gap: 16 },
  step: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  disc: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  number: { fontSize: 18, fontWeight: 'bold', color: 'black' },
  text: { flex: 1, fontSize: palette.FONT_SIZE_TITLE, color: palette.COLOR_TEXT_NORMAL },
});
