import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { Text } from 'react-native';

/** Smallest possible app on the same libraries. Its start-up time is the reference for the benchmarks. */
registerRootComponent(() => createElement(Text, null, 'Ready'));
