import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { device } from '@/platform/device';
import { keepSplash, lockOrientation } from '@/platform/phone/screen';
import { preloadStorageKey } from '@/platform/storage/encryption';
import { AppRoot } from './AppRoot';
import '@/ui/icons/iconFont';

preloadStorageKey();
keepSplash();
lockOrientation(device.isTablet);
AppRegistry.registerComponent('TavinZelk', () => AppRoot);
registerRootComponent(AppRoot);
