import { AppIntro } from '@/screens/auth/AppIntro';
import { CreatePassword } from '@/screens/auth/CreatePassword';
import { ForgotPassword } from '@/screens/auth/ForgotPassword';
import { Register } from '@/screens/auth/Register';
import { ShortcutDeviceTabs } from '@/screens/dashboard/favourites/ShortcutDevicePicker';
import { ShortcutSceneList } from '@/screens/dashboard/favourites/ShortcutScenePicker';
import { SortFavoriteDevices } from '@/screens/dashboard/favourites/SortFavoriteDevices';
import { SortFavoriteScenes } from '@/screens/dashboard/favourites/SortFavoriteScenes';
import { AddressHome } from '@/screens/homes/address/AddressHome';
import { AddHome } from '@/screens/homes/form/AddHome';
import { EditHome } from '@/screens/homes/form/EditHome';
import { SpeakerPanel } from '@/screens/music/player/SpeakerPanel';
import { RoomDetailView } from '@/screens/rooms/detail/RoomDetailView';
import { RoomStack } from '@/screens/rooms/RoomStack';
import { RoomTabletSplit } from '@/screens/rooms/RoomTabletSplit';
import { ChooseRoomSensors } from '@/screens/rooms/settings/ChooseRoomSensors';
import { SortRoomDevices } from '@/screens/rooms/settings/SortRoomDevices';
import { automationScreens } from './automationScreens';
import { cameraScreens } from './cameraScreens';
import { developerScreens } from './developerScreens';
import { engineerScreens } from './engineerScreens';
import { hubScreens } from './hubScreens';
import { logScreens } from './logScreens';
import { musicScreens } from './musicScreens';
import { remoteScreens } from './remoteScreens';
import { securityScreens } from './securityScreens';
import { settingScreens } from './settingScreens';
import { structureScreens } from './structureScreens';
import { voiceSpeakerScreens } from './voiceSpeakerScreens';

/**
 * Screens that most starts don't need, by route key. Browsers fetch them as one file after the first screen has
 * appeared. With a file for each screen, the bundler would move their shared code into the file that every start loads.
 */
export const lazyScreens = {
  /** Not a route: the music tab shows it as an overlay. */
  speakerPanel: () => SpeakerPanel,
  appIntro: () => AppIntro,
  register: () => Register,
  forgotPassword: () => ForgotPassword,
  createPassword: () => CreatePassword,
  addHome: () => AddHome,
  editHome: () => EditHome,
  addressHome: () => AddressHome,
  roomStack: () => RoomStack,
  room: () => RoomTabletSplit,
  selectShortcutScene: () => ShortcutSceneList,
  selectShortcutDevices: () => ShortcutDeviceTabs,
  sortDevicesFavorite: () => SortFavoriteDevices,
  sortScenes: () => SortFavoriteScenes,
  sortDevicesInRoom: () => SortRoomDevices,
  chooseSensor: () => ChooseRoomSensors,
  roomDetail: () => RoomDetailView,
  ...automationScreens,
  ...remoteScreens,
  ...musicScreens,
  ...logScreens,
  ...voiceSpeakerScreens,
  ...securityScreens,
  ...settingScreens,
  ...structureScreens,
  ...hubScreens,
  ...cameraScreens,
  ...engineerScreens,
  ...developerScreens,
};
