/*
 * Gives the log panel and the code console the same buttons, colours and layout.
 */
import { StyleSheet } from 'react-native';
import { ButtonIcon } from '@/ui';
import type { ButtonIconProps } from '@/ui/buttons/ButtonIcon';

/**
 * The caller's props are spread last, so a single button can replace the size and the colour set
 * here.
 */
export const LogToolButton = (props: ButtonIconProps) => (
  <ButtonIcon size={20} iconColor="white" {...props} />
);

export const PLACEHOLDER_COLOR = '#999';

/** Styles of the log panel, which is dark in every theme. */
export const logStyles = StyleSheet.create({
  panel: { flex: 1, borderRadius: 10, overflow: 'hidden', backgroundColor: 'rgba(20, 20, 20, 0.95)' },
  bar: { flexDirection: 'row', alignItems: 'center', backgroundColor: '#333' },
  lines: { flex: 1, paddingHorizontal: 8 },
  line: { color: 'white', paddingVertical: 2 },
});
