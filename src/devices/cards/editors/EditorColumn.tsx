import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { defaultRowWidth } from '@/ui/rows/rowGeometry';

interface EditorColumnProps {
  /** Of the page around the editor, margins included. */
  widthContent?: number;
  children: ReactNode;
}

const MARGINS = 32;

/** Blocks of rows under one another. */
export const EditorColumn = ({ widthContent = defaultRowWidth + MARGINS, children }: EditorColumnProps) => (
  <View style={[styles.column, { width: widthContent - MARGINS }]}>{children}</View>
);

const styles = StyleSheet.create({ column: { gap: 16 } });
