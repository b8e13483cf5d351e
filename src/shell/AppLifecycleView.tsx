import { View } from 'react-native';

export interface AppLifecycleViewProps {
  /** Covers the app and restarts it. */
  needLoading(): void;
}

export const AppLifecycleView = (_props: AppLifecycleViewProps) => <View />;
