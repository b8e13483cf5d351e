import { useIsFocused } from '@react-navigation/native';
import { Component, type ReactNode, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { storedHomes } from '@/connection/home/storedHomes';
import { loading } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { updates } from '@/platform/updates';
import { clearCacheListHome } from '@/store/actions/configActions';
import { useAppDispatch } from '@/store/hooks';
import { commonStrings } from '@/strings';
import { ButtonOverlay } from '@/ui';
import { common } from '@/ui/theme';
import { uiStrings } from '@/ui/uiStrings';

interface ScreenErrorBoundaryProps {
  /** Whether this is the first screen of a tab, which has no screen below it to go back to. */
  isFirst: boolean;
  children: ReactNode;
}

/** Error boundary of a screen. If the screen throws, the rest of the app keeps working and the user can leave it. */
export class ScreenErrorBoundary extends Component<ScreenErrorBoundaryProps, { error?: unknown }> {
  state: { error?: unknown } = {};

  static getDerivedStateFromError(error: unknown) {
    return { error: error ?? 'unknown' };
  }

  render() {
    const { error } = this.state;
    if (error === undefined) return this.props.children;
    const retry = () => this.setState({ error: undefined });
    return <FailedScreen error={error} isFirst={this.props.isFirst} retry={retry} />;
  }
}

/** Delay before the app restarts, so that the store can save the emptied list of homes. */
const SAVED_AFTER_MS = 500;

function FailedScreen({ error, isFirst, retry }: { error: unknown; isFirst: boolean; retry: () => void }) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const wasFocused = useRef(isFocused);
  // Retry when the screen regains focus: the user may have switched homes or fixed the problem.
  useEffect(() => {
    if (isFocused && !wasFocused.current) retry();
    wasFocused.current = isFocused;
  }, [isFocused, retry]);

  const startAfresh = async () => {
    loading.show();
    dispatch(clearCacheListHome());
    await storedHomes.dropAll();
    setTimeout(() => updates.restart().catch(loading.hide), SAVED_AFTER_MS);
  };

  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <Text role="heading" style={styles.title}>
        {commonStrings.pageFailed}
      </Text>
      <Text style={styles.message}>{commonStrings.pageFailedHelp}</Text>
      <Text style={styles.reason}>{error instanceof Error ? error.message : String(error)}</Text>
      {isFirst ? (
        <ButtonOverlay title={commonStrings.chooseHome} onPress={() => navigation.open('listHome')} />
      ) : (
        <ButtonOverlay title={uiStrings.back} onPress={() => navigation.back()} />
      )}
      <ButtonOverlay title={commonStrings.restart} onPress={startAfresh} />
    </ScrollView>
  );
}

const palette = common();

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.BACKGROUND_GRADIENT2 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  title: {
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_HEADER,
    fontWeight: palette.FONT_WEIGHT_HEADER,
    textAlign: 'center',
  },
  message: {
    maxWidth: 420,
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_TITLE,
    textAlign: 'center',
  },
  reason: {
    maxWidth: 420,
    color: palette.COLOR_TEXT_INACTIVE,
    fontSize: palette.FONT_SIZE_SMALL,
    textAlign: 'center',
  },
});
