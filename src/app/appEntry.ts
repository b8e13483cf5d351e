import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { device } from '@/platform/device';
import { keepSplash, lockOrientation } from '@/platform/phone/screen';
import { AppRoot } from './AppRoot';

keepSplash();
lockOrientation(device.isTablet);
AppRegistry.registerComponent('TavinZelk', () => AppRoot);
registerRootComponent(AppRoot);
