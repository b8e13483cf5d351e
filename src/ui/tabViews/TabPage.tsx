import type { ReactNode } from 'react';

/** A page of a `TabView`. The `TabView` reads `tabLabel` from this element, because the content has no such prop. */
export const TabPage = ({ children }: { tabLabel: string; children?: ReactNode }) => children;
