import { createContext } from 'react';
import type { RouteTable } from './tree/routeTree';

/** Keys that stand for another screen in the router that is mounted. */
export const OwnScreens = createContext<RouteTable['ownScreens']>(undefined);
