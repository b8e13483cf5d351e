import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { render, screen } from '@testing-library/react-native';
import { PanGestureHandler } from 'react-native-gesture-handler';
import { windowSize } from '@/ui/screenSize';
import { getSceneStyle } from './transitions';

const Stack = createStackNavigator();
const Page = () => null;
/** The navigator's defaults on iPhones. */
const onIphones = { gestureEnabled: true, gestureDirection: 'horizontal' } as const;

test('on iPhones, the back swipe starts at most 16 points from the edge of the screen', () => {
  render(
    <NavigationContainer initialState={{ routes: [{ name: 'list' }, { name: 'editor' }] }}>
      <Stack.Navigator screenOptions={{ ...getSceneStyle(), ...onIphones }}>
        <Stack.Screen name="list" component={Page} />
        <Stack.Screen name="editor" component={Page} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const { hitSlop } = screen.UNSAFE_getAllByType(PanGestureHandler)[1].props;
  expect(windowSize.width + hitSlop.right).toBeLessThanOrEqual(16);
});
