import { createContext } from 'react';
import type { RouteTable } from './tree/routeTree';

/** Route keys that open a different screen in the current router. */
export const ScreenOverridesContext = createContext<RouteTable['screenOverrides']>(undefined);
