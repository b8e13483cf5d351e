import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator, type StackCardInterpolationProps } from '@react-navigation/stack';
import { render, screen } from '@testing-library/react-native';
import { Animated } from 'react-native';
import { PanGestureHandler } from 'react-native-gesture-handler';
import { windowSize } from '@/ui/screenSize';
import { getSceneStyle, transitionConfig } from './transitions';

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

test('a screen that a room has faded out is visible under the next screen that slides', () => {
  const progress = new Animated.Value(1);
  const card = {
    current: { progress },
    next: { progress },
    layouts: { screen: { width: 390, height: 844 } },
  };
  const getStyleBelow = (name: string) =>
    transitionConfig({ name, params: {} }).cardStyleInterpolator?.(
      card as Partial<StackCardInterpolationProps> as StackCardInterpolationProps,
    ).cardStyle;
  const { rerender } = render(<Animated.View style={getStyleBelow('roomDetail')} />);
  expect(screen.toJSON()).toHaveStyle({ opacity: 0 });
  // Phones keep a natively animated value when the style no longer has one.
  rerender(<Animated.View style={[getStyleBelow('roomDetail'), getStyleBelow('deviceInfo')]} />);
  expect(screen.toJSON()).toHaveStyle({ opacity: 1 });
});
