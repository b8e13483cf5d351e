import type { ReactNode } from 'react';

/** A page of a `TabView` whose content doesn't carry the title itself. */
export const TabPage = ({ children }: { tabLabel: string; children?: ReactNode }) => children;
