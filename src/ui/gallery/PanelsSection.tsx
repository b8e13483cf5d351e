import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import type { Rect } from '@/handles/overlays';
import {
  Body,
  ButtonOverlay,
  DropdownAlert,
  Panel,
  Search,
  Slider,
  SmartNotify,
  SmartPanel,
  Toast,
} from '..';
import { tabbarHeightContain } from '../layout';
import { OverlayFromOrigin } from '../overlays/OverlayFromOrigin';
import type { PanelHandle } from '../panels/Panel';
import type { BannerHandle } from '../panels/SmartNotify';
import type { SmartPanelHandle } from '../panels/SmartPanel';

const results = ['Living room', 'Kitchen', 'Garden'].map((title) => ({ title }));

export function PanelsSection() {
  const [status, setStatus] = useState('');
  const [hasToast, setHasToast] = useState(false);
  const [origin, setOrigin] = useState<Rect>();
  const panel = useRef<PanelHandle>(null);
  const banner = useRef<BannerHandle>(null);
  const single = useRef<BannerHandle>(null);
  const player = useRef<SmartPanelHandle>(null);
  const growButton = useRef<View>(null);

  const openers: Record<string, () => void> = {
    'Info panel': () =>
      panel.current?.show({ title: 'About', content: [{ row: 'Version 1' }, { row: 'All is well' }] }),
    Banners: () => {
      banner.current?.pushNotify({ title: 'Saved', autoHide: true });
      banner.current?.pushNotify({ title: 'Then a warning', type: 'warning', autoHide: true });
    },
    'Single banner': () => single.current?.pushNotify({ title: 'In place of the last' }),
    Toast: () => setHasToast(true),
    'Full player': () => player.current?.showFullHeight(),
  };

  return (
    <Body>
      <ScrollView contentContainerStyle={styles.page}>
        <Text role="status" style={styles.white}>
          {status || 'Nothing yet'}
        </Text>
        <View style={styles.buttons}>
          {Object.entries(openers).map(([title, open]) => (
            <ButtonOverlay key={title} title={title} height={40} widthButton={150} onPress={open} />
          ))}
          <View ref={growButton}>
            <ButtonOverlay
              title="Grow"
              height={40}
              widthButton={150}
              onPress={() =>
                growButton.current?.measureInWindow((x, y, width, height) =>
                  setOrigin({ x, y, width, height }),
                )
              }
            />
          </View>
          <Search
            searchData={results}
            placeholder="Search"
            onPressSearchItem={({ title }, index) => setStatus(`${title} ${index}`)}
          />
        </View>
        <Slider onComplete={({ value }) => setStatus(`sensitivity ${value}`)} />
      </ScrollView>
      <SmartPanel
        ref={player}
        backgroundMinHeight="#242843"
        backgroundFullHeight="#323656"
        tabbarHeight={tabbarHeightContain}
        renderMinHeight={() => <Text style={[styles.white, styles.inside]}>The compact player</Text>}
        renderFullHeight={(isFull) => (
          <View style={styles.inside}>
            <Text style={styles.white}>{isFull ? 'The full player' : 'On its way'}</Text>
            <ButtonOverlay title="Collapse" onPress={() => player.current?.showMinHeight()} />
          </View>
        )}
      />
      <OverlayFromOrigin label="Panel" isOpen={!!origin} origin={origin} onClose={() => setOrigin(undefined)}>
        <View style={styles.wheel} />
      </OverlayFromOrigin>
      <Panel ref={panel} />
      <SmartNotify ref={banner} />
      <DropdownAlert ref={single} />
      <Toast
        title="Something went wrong"
        visible={hasToast}
        onDismiss={() => setHasToast(false)}
        onRequestClose={() => setHasToast(false)}
      />
    </Body>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 24 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  white: { color: 'white', fontSize: 16 },
  inside: { padding: 16, gap: 16 },
  wheel: { width: 220, height: 220, borderRadius: 110, backgroundColor: '#008AEE' },
});
