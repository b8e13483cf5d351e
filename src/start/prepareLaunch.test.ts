import AsyncStorage from '@react-native-async-storage/async-storage';
import { launchSettings } from '@/store/launchSettings';
import { fontSizeBase, setTypeDisplay } from '@/ui/theme/fontSizeBase';
import { prepareLaunch } from './prepareLaunch';

test.each([
  [null, null, 'product', 16],
  ['staging', '{"fontSizeType":"Large","iconSizeType":"Normal"}', 'staging', 20],
  ['nonsense', '{"fontSizeType":"Huge"}', 'product', 16],
  ['develop', '{"fontSi', 'develop', 16],
])(
  'starts with the right server and font size if %s and %s are stored',
  async (mode, display, typeServer, fontSize) => {
    setTypeDisplay(undefined);
    await AsyncStorage.clear();
    if (mode) await AsyncStorage.setItem('APP_MODE', mode);
    if (display) await AsyncStorage.setItem('type_display', display);
    await prepareLaunch();
    expect([launchSettings.typeServer, fontSizeBase()]).toEqual([typeServer, fontSize]);
  },
);
