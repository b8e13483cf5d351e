import type { ReactNode } from 'react';

/** A page of a `TabView`, for content that has no `tabLabel` prop itself. */
export const TabPage = ({ children }: { tabLabel: string; children?: ReactNode }) => children;
