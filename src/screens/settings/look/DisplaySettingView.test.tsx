import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { PanGestureHandler } from 'react-native-gesture-handler';
import { settingStrings } from '@/strings';
import { DisplaySettingView } from './DisplaySettingView';

const Stack = createStackNavigator();

test('a drag from the edge moves a slider instead of closing the screen, even after a change is undone', () => {
  jest.useFakeTimers();
  render(
    <NavigationContainer initialState={{ routes: [{ name: 'setting' }, { name: 'settingDisplay' }] }}>
      <Stack.Navigator screenOptions={{ gestureEnabled: true }}>
        <Stack.Screen name="setting">{() => null}</Stack.Screen>
        <Stack.Screen name="settingDisplay" component={DisplaySettingView} />
      </Stack.Navigator>
    </NavigationContainer>,
    withStore(),
  );
  const choose = (level: string) => {
    fireEvent.press(screen.getAllByText(level)[0]);
    act(() => jest.advanceTimersByTime(2000));
  };
  choose(settingStrings.large);
  screen.getByRole('button', { name: settingStrings.apply });
  choose(settingStrings.normal);
  expect(screen.queryByRole('button', { name: settingStrings.apply })).toBeNull();
  expect(screen.UNSAFE_getAllByType(PanGestureHandler).at(-1)?.props.enabled).toBe(false);
});
