import { Image, type ImageSourcePropType } from 'react-native';
import { homeStrings } from '@/strings';
import { stringTable } from '@/strings/stringTable';

const pictures = {
  1: require('../../../../assets/imgs/connection/connect-1.png'),
  2: require('../../../../assets/imgs/connection/connect-2.png'),
  3: require('../../../../assets/imgs/connection/connect-3.png'),
  4: require('../../../../assets/imgs/connection/connect-4.png'),
  5: require('../../../../assets/imgs/connection/connect-5.png'),
  6: require('../../../../assets/imgs/connection/connect-6.png'),
  7: require('../../../../assets/imgs/connection/connect-7.png'),
};

interface Links {
  cloud: boolean;
  local: boolean;
  isHubOnline: boolean;
}

/** Returns the number of the picture. With a direct link to an online hub, the cloud makes no difference. */
export function linkPictureNumber({ cloud, local, isHubOnline }: Links): keyof typeof pictures {
  if (local) return isHubOnline ? 7 : cloud ? 3 : 1;
  if (cloud) return isHubOnline ? 6 : 4;
  return isHubOnline ? 5 : 2;
}

const texts = stringTable({
  cloud: ['Cloud', 'Cloud'],
  hub: ['HC', 'HC'],
  direct: ['Direct link', 'Kết nối trực tiếp'],
});

/** Returns the content of the picture as text. */
export const describeLinks = ({ cloud, local, isHubOnline }: Links): string =>
  [
    [texts.cloud, cloud],
    [texts.hub, isHubOnline],
    [texts.direct, local],
  ]
    .map(([name, isOn]) => `${name}: ${isOn ? homeStrings.online : homeStrings.offline}`)
    .join('\n');

/** Preloads all pictures, because a browser couldn't load the one for a lost network once the network is lost. */
export function fetchLinkPictures(): void {
  for (const picture of Object.values(pictures)) if (picture.uri) Image.prefetch(picture.uri).catch(() => {});
}

export const linkPicture = (links: Links): ImageSourcePropType => pictures[linkPictureNumber(links)];
