import type { ImageSourcePropType } from 'react-native';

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

/** With a hub that is online and near, it doesn't matter whether the cloud can be reached. */
export function linkPictureNumber({ cloud, local, isHubOnline }: Links): keyof typeof pictures {
  if (local) return isHubOnline ? 7 : cloud ? 3 : 1;
  if (cloud) return isHubOnline ? 6 : 4;
  return isHubOnline ? 5 : 2;
}

export const linkPicture = (links: Links): ImageSourcePropType => pictures[linkPictureNumber(links)];
