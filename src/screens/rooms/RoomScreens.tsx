import {
  type NavigationHelpers,
  type ParamListBase,
  type StackActionHelpers,
  StackActions,
  type StackNavigationState,
} from '@react-navigation/native';
import {
  createStackNavigator,
  type StackCardInterpolationProps,
  type StackNavigationOptions,
} from '@react-navigation/stack';
import { type ComponentType, type ReactNode, useEffect } from 'react';
import { Easing } from 'react-native';
import { useSelector } from 'react-redux';
import type { RootState } from '@/store/rootState';
import { roomStacks } from '@/ui/bars/roomStacks';
import { common } from '@/ui/theme';
import { RoomDetailView, type RoomDetailViewProps } from './detail/RoomDetailView';

interface RoomScreensProps {
  /** Under which name the room cards and the tab bar find this stack. */
  handle: keyof typeof roomStacks;
  first: string;
  FirstScreen: ComponentType;
}

const Stack = createStackNavigator();

/** A stack inside a screen, whose only way leads from its first screen into a room. */
export const RoomScreens = ({ handle, first, FirstScreen }: RoomScreensProps) => (
  <Stack.Navigator
    screenOptions={cardOptions}
    layout={({ navigation, children }) => (
      <PublishedStack handle={handle} navigation={navigation as Helpers}>
        {children}
      </PublishedStack>
    )}
  >
    <Stack.Screen name={first} component={FirstScreen} />
    <Stack.Screen name="roomDetail" component={RoomDetail} />
  </Stack.Navigator>
);

const RoomDetail = ({ route }: { route: { params?: object } }) => (
  <RoomDetailView {...(route.params as RoomDetailViewProps)} />
);

type Helpers = NavigationHelpers<ParamListBase> & StackActionHelpers<ParamListBase>;

function PublishedStack({
  handle,
  navigation,
  children,
}: {
  handle: keyof typeof roomStacks;
  navigation: Helpers;
  children: ReactNode;
}) {
  useEffect(() => {
    // On the first screen there is nothing to close; the stack around this one would take the action for its own.
    const close = (action: ReturnType<typeof StackActions.pop | typeof StackActions.popToTop>) => {
      const { index } = navigation.getState() as StackNavigationState<ParamListBase>;
      if (index > 0) navigation.dispatch(action);
    };
    roomStacks[handle] = {
      navigate: (key, params) => navigation.navigate(key, params),
      pop: () => close(StackActions.pop()),
      popToTop: () => close(StackActions.popToTop()),
    };
    return () => {
      roomStacks[handle] = undefined;
    };
  }, [handle, navigation]);

  // A room of the home that the user left has nothing to show any more.
  const homeid = useSelector(({ config }: RootState) => config.current_home_id);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for another home
  useEffect(() => roomStacks[handle]?.popToTop(), [homeid]);
  return children;
}

const timing = {
  animation: 'timing',
  config: { duration: 300, easing: Easing.inOut(Easing.cubic) },
} as const;

/** Screens fade, while the picture of the pressed card finds its place in the room. */
const cardOptions = (): StackNavigationOptions => ({
  headerShown: false,
  gestureEnabled: true,
  animation: 'fade',
  transitionSpec: { open: timing, close: timing },
  cardStyleInterpolator: ({ current: { progress } }: StackCardInterpolationProps) => ({
    cardStyle: { opacity: progress },
  }),
  // Said outright, since in a browser a card would grow with its content.
  cardStyle: { flex: 1, backgroundColor: common().BACKGROUND_RIGHT_TABLET },
  cardShadowEnabled: false,
  cardOverlayEnabled: false,
});
