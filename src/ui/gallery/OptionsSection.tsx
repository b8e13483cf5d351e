/*
 * Exercises less common props of buttons, fields, sheets and overlays, and keeps a visible log of
 * the callbacks they call. Handlers made by `logEvent` append a word to the log, which the text at
 * the top of the page shows in order of arrival. The overlay, the bar and the banner are opened
 * through refs, while the action sheet follows a state value.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import {
  ActionSheet,
  Body,
  Button,
  ButtonLabel,
  ButtonLabelBorder,
  ButtonOverlay,
  Input,
  InputPassword,
  InputPhoneCode,
  MoreAction,
  RowSwitch,
  SmartNotify,
} from '..';
import { SquareCheckbox } from '../inputs/SquareCheckbox';
import { OverlayFromOrigin, type OverlayFromOriginHandle } from '../overlays/OverlayFromOrigin';
import type { MoreActionHandle } from '../panels/MoreAction';
import type { BannerHandle } from '../panels/SmartNotify';

/**
 * Shared by the overlay and the bar. Being defined outside the component, it stays the same object
 * across renders.
 */
const spring = { tension: 80, friction: 10 };
/**
 * Spread into three of the fields before their own props, so a prop written after the spread would
 * win over the one here.
 */
const field = { error: true, rounded: false, height: 48 };

/** Shows components with options that no screen uses. */
export function OptionsSection() {
  // Entries stay in order and repeats are kept. An empty list joins to an empty string, which is
  // falsy, so the page then shows `Nothing yet`.
  const [events, setEvents] = useState<string[]>([]);
  // Takes the word first and returns the handler, so `logEvent('wide')` in the markup logs nothing
  // until the button is pressed. The handler ignores whatever arguments the component passes.
  // Appending to `before` rather than to `events` keeps both words when two callbacks run before
  // the next render: `shrinks` and `gone` end up as `shrinks, gone`.
  const logEvent = (text: string) => () => setEvents((before) => [...before, text]);
  const [isTicked, setIsTicked] = useState(false);
  // The action sheet is driven by this value instead of a ref. The `Pill` button toggles it, and
  // the button at the bottom of the sheet sets it to false. `onHide` only writes to the log.
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  // The overlay has `touchToDismiss` switched off, so its footer carries a button that calls
  // `close()` on this same handle.
  const overlay = useRef<OverlayFromOriginHandle>(null);
  const bar = useRef<MoreActionHandle>(null);
  // The banner's dragging is disabled but still has an `onDrag` handler, so the word `dragged` in
  // the log would reveal that the option had no effect.
  const banner = useRef<BannerHandle>(null);
  return (
    <Body>
      <ScrollView contentContainerStyle={styles.page}>
        <Text role="status" style={styles.white}>
          {events.join(', ') || 'Nothing yet'}
        </Text>
        <View style={styles.line}>
          <ButtonOverlay isLabel disable title="A1:B2" widthButton={120} titleStyle={styles.small} />
          <ButtonOverlay showLoading title="Goes on" widthButton={160} onPress={logEvent('pressed')} />
          <SquareCheckbox accessibilityLabel="Square" checked={isTicked} onCheckedChange={setIsTicked} />
          <ButtonLabelBorder
            title="Pill"
            height={40}
            borderRadius={false}
            backgroundColor="#008AEE"
            titleColor="black"
            titleStyle={styles.small}
            style={styles.dimmed}
            onPress={() => setIsSheetOpen(!isSheetOpen)}
          />
          <ButtonLabelBorder title="Overlay" onPress={() => overlay.current?.open()} />
          <ButtonLabelBorder title="Bar" onPress={() => bar.current?.show({ backgroundColor: '#CE3F3F' })} />
          <ButtonLabelBorder title="Banner" onPress={() => banner.current?.show({ title: 'Stays put' })} />
        </View>
        <Button full rounded={false} title="Wide" titleStyle={styles.small} onPress={logEvent('wide')} />
        <ButtonLabel firstTitle="First" firstTitleStyle={styles.small} title="second" />
        <Input {...field} placeholder="Text" leftIcon={false} rightIconName="delete" style={styles.dimmed} />
        <InputPassword
          {...field}
          placeholder="Password"
          errorStyle={styles.thick}
          leftIconName="vpn-key"
          showPasswordIcon="lock"
          hidePasswordIcon="lock-open"
          textInputStyle={styles.small}
        />
        <InputPhoneCode
          {...field}
          placeholder="Phone without a country"
          selectLocation={false}
          rightIcon={false}
        />
        <InputPhoneCode placeholder="Phone" countryPickerCustomStyles={{ countryName: styles.small }} />
        <RowSwitch leftTitle="Locked" disabled switchOnPress={logEvent('asked')} />
      </ScrollView>
      <ActionSheet
        isOpen={isSheetOpen}
        renderTitle={<Text style={styles.white}>A title of its own</Text>}
        options={[{ title: 'one', onPress: logEvent('chose one') }]}
        renderOption={({ title }) => <Text style={styles.white}>{`Option ${title}`}</Text>}
        renderCheckSelect
        colorCheckSelect="red"
        renderBottomButton={<ButtonOverlay title="Close the sheet" onPress={() => setIsSheetOpen(false)} />}
        defaultWidth
        widthActionSheet={250}
        darkness={0.9}
        onHide={logEvent('hidden')}
      />
      <OverlayFromOrigin
        ref={overlay}
        label="Overlay"
        springConfig={spring}
        touchToDismiss={false}
        backgroundOverlay="#242843"
        blurOverlay={false}
        renderHeader={() => <Text style={styles.white}>Above</Text>}
        renderFooter={() => <ButtonOverlay title="Shrink" onPress={() => overlay.current?.close()} />}
        onOpen={logEvent('grown')}
        onCloseOverlay={logEvent('shrinks')}
        onClose={logEvent('gone')}
      />
      <MoreAction ref={bar} height={80} springConfig={spring} containerStyle={styles.dimmed} />
      <SmartNotify ref={banner} interactableProp={{ isEnabled: false, onDrag: logEvent('dragged') }} />
    </Body>
  );
}

/**
 * `small` and `dimmed` go to several components through differently named style props, so a change
 * to either one shows in all of those places.
 */
const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  white: { color: 'white', fontSize: 16 },
  small: { fontSize: 12 },
  dimmed: { opacity: 0.9 },
  thick: { borderWidth: 3, borderColor: 'red' },
});
