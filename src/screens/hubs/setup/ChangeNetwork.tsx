import { useEffect, useRef, useState } from 'react';
import { connection } from '@/connection';
import { hasSucceeded } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { getHomeId } from '@/store/slices/listHome';
import { isFlagSet } from '@/store/slices/masterHub';
import type { HcRecord, HomeRecord } from '@/store/types';
import { hcStrings } from '@/strings';
import { ButtonLabel, ButtonOverlay } from '@/ui';
import { SetupStepPage } from '@/ui/bodies/SetupStepPage';
import { common } from '@/ui/theme';

interface ChangeNetworkProps {
  home?: HomeRecord;
  /** The screen to return to after the setup. */
  fromScene: string;
  macHcCurrentChange: string;
  currentHc?: HcRecord;
  /** The first screen of the setup that follows. */
  nextScreen?: 'setupTuts1' | 'setupTessoStep1';
}

/** Seconds until the button is enabled, so that the user reads the warning first. */
const BUTTON_DELAY_S = 15;

/** Disconnects a hub from its network, which is necessary before it can join another one. */
export function ChangeNetwork({
  home,
  fromScene,
  macHcCurrentChange,
  currentHc,
  nextScreen = 'setupTuts1',
}: ChangeNetworkProps) {
  const secondsLeft = useCountdown(BUTTON_DELAY_S);
  const [isSending, setIsSending] = useState(false);
  const [isOnline, setIsOnline] = useState(isFlagSet(currentHc?.is_connect));
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const openNextStep = () => navigation.open(nextScreen, { home, fromScene, macHcCurrentChange });
  const disconnectHub = async () => {
    setIsSending(true);
    const result = await connection.configSystemHC(macHcCurrentChange, 'change_network', getHomeId(home));
    if (!isOpen.current) return;
    setIsSending(false);
    if (hasSucceeded(result)) openNextStep();
    else setIsOnline(false);
  };

  const isButtonDelayed = secondsLeft > 0;
  return (
    <SetupStepPage
      title={hcStrings.titleSetupTuts0}
      text={isOnline ? hcStrings.warningChangeNetworkHcOnline : hcStrings.warningChangeNetworkHcOffline}
      back={!isSending}
    >
      <ButtonOverlay
        title={`${hcStrings.titleSetupTuts1Button} ${isButtonDelayed ? `(${secondsLeft}s)` : ''}`}
        color={isButtonDelayed ? palette.COLOR_TEXT_NORMAL : palette.COLOR_TEXT_SUCCESS}
        disable={isButtonDelayed}
        loading={isSending}
        onPress={disconnectHub}
      />
      {!isOnline && !isButtonDelayed && !isSending && (
        <ButtonLabel title={hcStrings.hubIsWaiting} onPress={openNextStep} />
      )}
    </SetupStepPage>
  );
}

/** Like `ChangeNetwork`, but opens the setup of a voice speaker next. */
export const ChangeNetworkForSpeaker = (hub: ChangeNetworkProps) => (
  <ChangeNetwork {...hub} nextScreen="setupTessoStep1" />
);

function useCountdown(from: number): number {
  const [seconds, setSeconds] = useState(from);
  const isRunning = seconds > 0;
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => setSeconds((left) => Math.max(left - 1, 0)), 1000);
    return () => clearInterval(timer);
  }, [isRunning]);
  return seconds;
}

const palette = common();
