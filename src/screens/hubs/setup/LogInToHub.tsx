import { useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import { navigation } from '@/handles/navigation';
import { device } from '@/platform/device';
import { openWifiSettings } from '@/platform/phone/links';
import { login } from '@/store/actions/hcConfigActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { hcStrings } from '@/strings';
import { ButtonLabel, ButtonOverlay } from '@/ui';
import { StepPage } from '@/ui/bodies/StepPage';
import { common, imgs } from '@/ui/theme';
import { returnToStart } from '@/workflows/hubSetup/returnToStart';

/** Asks the hub to let the app in, until it answers. */
export function LogInToHub() {
  const dispatch = useAppDispatch();
  const hasAnswered = useAppSelector(({ hcConfig }) => !!hcConfig.token);
  const fromScene = useAppSelector(({ hcConfig }) => hcConfig.fromScene);
  useEffect(() => {
    dispatch(login(undefined));
  }, [dispatch]);

  return (
    <StepPage
      title={hcStrings.titleSetupTuts1}
      text={hcStrings.tutsSetup2Content}
      picture={imgs().tutsSetup2}
      onLeft={() => returnToStart(fromScene)}
    >
      <Text role="status" style={styles.state}>
        {hasAnswered ? hcStrings.foundHub : searchingText()}
      </Text>
      <ButtonOverlay
        title={hcStrings.submit}
        color={hasAnswered ? palette.STATUS_ONLINE_COLOR : palette.COLOR_TEXT_NORMAL}
        disable={!hasAnswered}
        loading={!hasAnswered}
        onPress={() => navigation.open('selectTypeConnection')}
      />
      <ButtonLabel title={hcStrings.retry} onPress={() => openWifiSettings().catch(() => {})} />
    </StepPage>
  );
}

const searchingText = () =>
  device.platform === 'web' ? hcStrings.searchingHubInBrowser : hcStrings.searchingHub;

const palette = common();

const styles = StyleSheet.create({
  state: {
    maxWidth: 560,
    textAlign: 'center',
    fontSize: palette.FONT_SIZE_CONTENT,
    color: palette.COLOR_TEXT_NORMAL,
  },
});
