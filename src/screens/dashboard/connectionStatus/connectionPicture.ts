import { Image, type ImageSourcePropType } from 'react-native';
import { homeStrings } from '@/strings';
import { createStringTable } from '@/strings/stringTable';

const pictures = {
  1: require('../../../../assets/imgs/connection/connect-1.png'),
  2: require('../../../../assets/imgs/connection/connect-2.png'),
  3: require('../../../../assets/imgs/connection/connect-3.png'),
  4: require('../../../../assets/imgs/connection/connect-4.png'),
  5: require('../../../../assets/imgs/connection/connect-5.png'),
  6: require('../../../../assets/imgs/connection/connect-6.png'),
  7: require('../../../../assets/imgs/connection/connect-7.png'),
};

interface HomeConnections {
  cloud: boolean;
  local: boolean;
  isHubOnline: boolean;
}

/**
 * Returns the key of the picture in `pictures` that shows these connections. A direct connection to an online hub has
 * the same picture with and without the cloud.
 */
export function getConnectionPictureNumber({
  cloud,
  local,
  isHubOnline,
}: HomeConnections): keyof typeof pictures {
  if (local) return isHubOnline ? 7 : cloud ? 3 : 1;
  if (cloud) return isHubOnline ? 6 : 4;
  return isHubOnline ? 5 : 2;
}

const texts = createStringTable({
  cloud: ['Cloud', 'Cloud'],
  hub: ['HC', 'HC'],
  direct: ['Direct link', 'Kết nối trực tiếp'],
});

/** Describes the connections as text, for display below the picture. */
export const describeConnections = ({ cloud, local, isHubOnline }: HomeConnections): string =>
  [
    [texts.cloud, cloud],
    [texts.hub, isHubOnline],
    [texts.direct, local],
  ]
    .map(([name, isOn]) => `${name}: ${isOn ? homeStrings.online : homeStrings.offline}`)
    .join('\n');

/** Preloads all pictures, because a browser can't load the picture for a lost network while it is offline. */
export function prefetchConnectionPictures(): void {
  for (const picture of Object.values(pictures)) if (picture.uri) Image.prefetch(picture.uri).catch(() => {});
}

export const getConnectionPicture = (connections: HomeConnections): ImageSourcePropType =>
  pictures[getConnectionPictureNumber(connections)];
