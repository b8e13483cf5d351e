import { createContext } from 'react';

/** Whether the user sees the screen. What lies over all screens always counts as seen. */
export const SeenContext = createContext(true);
