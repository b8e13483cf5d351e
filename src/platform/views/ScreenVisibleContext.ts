import { createContext } from 'react';

/** Whether the screen around a component is visible. Always true for views that lie over all screens. */
export const ScreenVisibleContext = createContext(true);
