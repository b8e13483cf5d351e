import { Text, type TextProps } from 'react-native';

/** Text with a font size from `fitTileTexts` or `fitStateText`. The phone's font size setting must not enlarge it. */
export const FixedSizeText = (props: TextProps) => <Text allowFontScaling={false} {...props} />;
