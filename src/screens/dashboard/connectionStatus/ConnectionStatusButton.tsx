import { useEffect } from 'react';
import { overlays } from '@/handles/overlays';
import { dashboardStrings, homeStrings } from '@/strings';
import { ButtonIcon } from '@/ui';
import { windowSize } from '@/ui/screenSize';
import { common } from '@/ui/theme';
import { ConnectionStatusPopup } from './ConnectionStatusPopup';
import { prefetchConnectionPictures } from './connectionPicture';
import { useHomeConnections } from './useHomeConnections';

const palette = common();

const PREFETCH_DELAY_MS = 3000;

const onShowStatusConnection = () =>
  overlays.LearnIr?.alert({
    title: dashboardStrings.statusConnect,
    width: Math.min(360, windowSize.width - 32),
    renderContent: () => <ConnectionStatusPopup />,
  });

/** Icon of the connection to the home: direct, through the cloud or none. A press shows the details. */
export function ConnectionStatusButton() {
  const { cloud, local } = useHomeConnections();
  const isConnected = cloud || local;
  useEffect(() => {
    const timer = setTimeout(prefetchConnectionPictures, PREFETCH_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <ButtonIcon
      iconName={local ? 'gateway' : 'earth'}
      size={24}
      iconColor={isConnected ? palette.STATUS_ONLINE_COLOR : palette.COLOR_TEXT_DANGER}
      accessibilityLabel={`${dashboardStrings.statusConnect}, ${isConnected ? homeStrings.online : homeStrings.offline}`}
      onPress={onShowStatusConnection}
      style={size}
    />
  );
}

const size = { width: 40, height: 40, borderRadius: 20 };
