/*
 * Shows the log lines from the store, or a copy of them taken when the user paused the list. The
 * lines pass through the search pattern twice: first to drop those without a match, then to mark
 * the matches in the rest. Text size, search, pausing and scrolling are local state and are lost
 * when the panel unmounts, while clearing the log and changing its mode are dispatched to the
 * store. Height and visibility belong to the window in `global.logPannel`, which the panel updates
 * or hides from inside.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { FlatList, LayoutAnimation, StyleSheet, Text, TextInput, View } from 'react-native';
import { connection } from '@/connection';
import { getHomeKey } from '@/connection/home/storedHomes';
import { global } from '@/handles/global';
import { device } from '@/platform/device';
import { dismissOnDrag } from '@/platform/input/dismissOnDrag';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { changeLogStatus, changeModeDebug, changeTypeModeLog, clearAllLog } from '@/store/actions/logActions';
import { useAppDispatch, useAppSelector, useAppStore } from '@/store/hooks';
import { omitSecrets } from '@/store/services/logs/mask';
import { CustomLayoutLinear } from '@/ui/motion/layoutAnimations';
import { screenSize } from '@/ui/screenSize';
import { LogToolButton, logStyles, PLACEHOLDER_COLOR } from './logParts';
import { splitByMatches, toSearchPattern } from './logSearch';

/**
 * The limits must lie a whole number of steps apart, because the zoom buttons compare before they
 * add. From 10 to 20 in steps of 2 takes five presses; with a maximum of 19, a press at 18 would
 * still lead to 20.
 */
const MIN_TEXT_SIZE = 10;
const MAX_TEXT_SIZE = 20;
const TEXT_SIZE_STEP = 2;
/**
 * On a screen 800 high, the panel gets 380 normally and 600 when enlarged.
 */
const NORMAL_HEIGHT = screenSize.height / 2 - 20;
const FULL_HEIGHT = screenSize.height - 200;

/** Panel that shows developers what the app sends, receives and does. Its texts aren't translated. */
export function SystemLogPanel() {
  const dispatch = useAppDispatch();
  const { logData, logMode, session } = useAppSelector(({ showLog }) => showLog);
  // Undefined while the list is live. An empty array means paused and then cleared, so tests for a
  // pause must not look at the length.
  const [frozenLines, setFrozenLines] = useState<string[]>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new user must not see the previous user's log
  useEffect(() => setFrozenLines(undefined), [session]);
  const [textSize, setTextSize] = useState(MIN_TEXT_SIZE);
  // Undefined hides the search field; an empty string shows it without filtering anything.
  const [search, setSearch] = useState<string>();
  const [hasFooter, setHasFooter] = useState(false);
  const [isFull, setIsFull] = useState(false);
  // The user's own switch for scrolling. It is separate from `isFollowingEnd`, which changes as
  // the user drags the list; both must be true for the list to scroll.
  const [hasAutoScroll, setHasAutoScroll] = useState(true);
  const list = useRef<FlatList<string>>(null);
  /** Whether the list scrolls to new lines. Off while the user reads older ones. */
  const isFollowingEnd = useRef(true);
  const { showHomeConfig, logVersions } = useHomeDataLogger();

  // A hidden or blank search gives no pattern, which keeps all lines. With several words, a line
  // stays if it contains at least one of them. The pattern has no `g` flag, so `test` starts at
  // the beginning of each line instead of where the last match ended.
  const searchPattern = toSearchPattern(search ?? '');
  const lines = (frozenLines ?? logData).filter((line) => !searchPattern || searchPattern.test(line));

  // Called without a text, this hides the field and drops the filter with it. The animation has to
  // be configured before the state changes, because it applies to the next layout.
  const showSearch = (text?: string) => {
    LayoutAnimation.configureNext(CustomLayoutLinear);
    setSearch(text);
  };
  const changeHeight = () => {
    setIsFull(!isFull);
    // `isFull` still has its old value here, as the setter takes effect with the next render. A
    // full panel therefore gets the normal height.
    global.logPannel?.update({ maxHeight: isFull ? NORMAL_HEIGHT : FULL_HEIGHT });
  };
  const close = () => {
    global.logPannel?.hide();
    // Hiding the window doesn't change the store. `showSystemLog` switches the debug mode on again
    // when it is off.
    dispatch(changeModeDebug(false));
  };
  // Runs when the content grows and when the list itself changes size, since both can move the
  // last line out of view.
  const scrollToNewLines = () => {
    if (hasAutoScroll && isFollowingEnd.current) list.current?.scrollToEnd();
  };

  return (
    <View style={logStyles.panel}>
      <View style={logStyles.bar}>
        <LogToolButton
          iconName="dashboard"
          accessibilityLabel="Tools"
          onPress={() => setHasFooter(!hasFooter)}
        />
        <LogToolButton
          iconName="zoom-out"
          disable={textSize <= MIN_TEXT_SIZE}
          onPress={() => setTextSize(textSize - TEXT_SIZE_STEP)}
        />
        <LogToolButton
          iconName="zoom-in"
          disable={textSize >= MAX_TEXT_SIZE}
          onPress={() => setTextSize(textSize + TEXT_SIZE_STEP)}
        />
        <Text role="heading" numberOfLines={1} style={styles.title}>
          System Logs
        </Text>
        <LogToolButton iconName="search" onPress={() => showSearch(search ?? '')} />
        <LogToolButton iconName="clear" accessibilityLabel="Close" onPress={close} />
      </View>
      {search !== undefined && (
        <View style={logStyles.bar}>
          <TextInput
            placeholder="Input some search"
            placeholderTextColor={PLACEHOLDER_COLOR}
            autoCapitalize="none"
            autoCorrect={false}
            returnKeyType="search"
            value={search}
            onChangeText={setSearch}
            style={styles.search}
          />
          <LogToolButton iconName="clear" accessibilityLabel="Hide search" onPress={() => showSearch()} />
        </View>
      )}
      <FlatList
        ref={list}
        data={lines}
        keyExtractor={(_line, index) => String(index)}
        renderItem={({ item }) => (
          <Text style={[logStyles.line, { fontSize: textSize }]}>{highlight(item, searchPattern)}</Text>
        )}
        initialNumToRender={20}
        keyboardDismissMode={dismissOnDrag}
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={scrollToNewLines}
        onLayout={scrollToNewLines}
        onScrollEndDrag={({ nativeEvent }) => {
          // A drag that ends with no velocity or a negative one stops the following, so that new
          // lines don't pull the list away from what is being read.
          if ((nativeEvent.velocity?.y ?? 0) <= 0) isFollowingEnd.current = false;
        }}
        onEndReachedThreshold={device.os === 'android' ? 0.5 : 0}
        onEndReached={() => {
          // Being at the end again resumes the following, whether the user scrolled there or
          // pressed "To the end".
          isFollowingEnd.current = true;
        }}
        style={logStyles.lines}
      />
      {hasFooter && (
        <View style={logStyles.bar}>
          <LogToolButton
            iconName={isFull ? 'keyboard-arrow-up' : 'keyboard-arrow-down'}
            accessibilityLabel="Height"
            onPress={changeHeight}
          />
          <LogToolButton
            iconName={frozenLines ? 'sync-disabled' : 'cached'}
            accessibilityLabel={frozenLines ? 'Go on' : 'Pause'}
            onPress={() => setFrozenLines(frozenLines ? undefined : logData)}
          />
          <LogToolButton
            iconName={hasAutoScroll ? 'pause' : 'play-arrow'}
            accessibilityLabel={hasAutoScroll ? 'Stop scrolling' : 'Scroll'}
            onPress={() => setHasAutoScroll(!hasAutoScroll)}
          />
          <LogToolButton
            iconName="delete"
            onPress={() => {
              // A paused list shows its own copy, so clearing the store alone would leave the old
              // lines visible. An empty array keeps the pause, whereas undefined would end it.
              if (frozenLines) setFrozenLines([]);
              dispatch(clearAllLog());
            }}
          />
          <View style={styles.gap} />
          <LogToolButton iconName="info" accessibilityLabel="Versions" onPress={logVersions} />
          <LogToolButton
            iconName="access-time"
            accessibilityLabel="System"
            disable={logMode === 'system'}
            onPress={() => dispatch(changeTypeModeLog({ modeLog: 'system' }))}
          />
          <LogToolButton
            iconName="wb-incandescent"
            accessibilityLabel="Device"
            disable={logMode === 'device'}
            onPress={showHomeConfig}
          />
          <LogToolButton
            iconName="vertical-align-bottom"
            accessibilityLabel="To the end"
            onPress={() => list.current?.scrollToEnd()}
          />
        </View>
      )}
    </View>
  );
}

/**
 * Without a pattern, the whole line comes back as a single unmarked part. A search for "post"
 * turns "POST /site" into a marked "POST" and a plain " /site".
 */
const highlight = (line: string, searchPattern?: RegExp): ReactNode =>
  splitByMatches(line, searchPattern).map(({ text, isMatch }, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a line never change their order
    <Text key={index} style={isMatch && styles.found}>
      {text}
    </Text>
  ));

/** Returns functions that write the current home's configuration and versions to the log. */
function useHomeDataLogger() {
  // Reading the store on a press, instead of selecting from it, spares the panel a new render
  // whenever the home's configuration changes.
  const store = useAppStore();
  return {
    showHomeConfig() {
      // `omitSecrets` has to come before `JSON.stringify`, as it works on the configuration's
      // fields and not on text.
      const data = JSON.stringify(omitSecrets(store.getState().homeConfig));
      // One action both switches the log to the device mode and delivers the text to show there.
      store.dispatch(changeTypeModeLog({ modeLog: 'device', data }));
    },
    async logVersions() {
      // The key is built on each press, so it belongs to the user and home that are current at
      // that moment.
      const key = getHomeKey(connection._currentUserid, connection._curentHomeId);
      // A failed read counts as a missing value: nothing is logged, and the press causes no
      // unhandled rejection.
      const versions = await keyValueStore.get(`${key}versions`).catch(() => undefined);
      if (versions !== undefined) store.dispatch(changeLogStatus(`Versions:: ${versions}`));
    },
  };
}

/**
 * `gap` is an empty view that takes the free width of the footer and so pushes the buttons after
 * it to the right.
 */
const styles = StyleSheet.create({
  title: { flex: 1, color: 'white', fontSize: 14, fontWeight: 'bold', textAlign: 'center' },
  search: { flex: 1, height: 36, paddingHorizontal: 12, color: 'white' },
  found: { backgroundColor: 'rgba(255, 255, 0, 0.5)' },
  gap: { flex: 1 },
});
