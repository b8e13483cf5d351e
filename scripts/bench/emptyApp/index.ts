import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { Text } from 'react-native';

/** What an app of this stack costs that does nothing: the start is measured against it. */
registerRootComponent(() => createElement(Text, null, 'Ready'));
