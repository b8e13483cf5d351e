import { countries, getEmojiFlag, type TCountryCode } from 'countries-list';
import { useRef, useState } from 'react';
import {
  FlatList,
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { device } from '@/platform/device';
import { ModalLayer } from '@/platform/views/ModalLayer';
import { ButtonIcon } from '../buttons';
import { inputTextStyle } from '../fonts';
import { homeIndicatorHeight, overlayPaddingTop } from '../layout';
import { AlphabetStrip } from '../lists/AlphabetStrip';
import { insetFocusRing } from '../press/focusRing';
import { PressArea } from '../press/PressArea';
import { common } from '../theme';
import { uiStrings } from '../uiStrings';

export interface Country {
  /** Two letters, as in ISO 3166-1. */
  cca2: string;
  /** Digits without "+". */
  callingCode: string;
  name?: string;
}

export interface CountryListStyles {
  container?: StyleProp<ViewStyle>;
  country?: StyleProp<ViewStyle>;
  countryName?: StyleProp<TextStyle>;
}

export interface CountryListProps {
  current: string;
  styles?: CountryListStyles;
  onPick: (country: Country) => void;
  onClose: () => void;
}

const ROW_HEIGHT = 48;
const ROWS_ABOVE = 3;
const palette = common();

/** Browsers show the country's code, because many computers have no flag emojis. */
const getFlag = (cca2: string) => (device.platform === 'web' ? cca2 : getEmojiFlag(cca2 as TCountryCode));

const allCountries = Object.entries(countries)
  .flatMap(([cca2, { name, phone }]) =>
    phone.slice(0, 1).map((code) => ({ cca2, name, callingCode: String(code), searchName: normalise(name) })),
  )
  .sort((a, b) => a.searchName.localeCompare(b.searchName));
const letters = [...new Set(allCountries.map(({ searchName }) => searchName[0]))];

/** List of all countries by name, with a search field and a strip of letters to jump to. */
export default function CountryList({ current, styles: custom, onPick, onClose }: CountryListProps) {
  const [filter, setFilter] = useState('');
  const list = useRef<FlatList>(null);
  const query = normalise(filter);
  const matches = allCountries.filter(
    ({ searchName, callingCode }) => searchName.includes(query) || `+${callingCode}`.includes(query),
  );
  // Starts a few rows above the current country, so that its neighbours are visible, too.
  const [start] = useState(() =>
    Math.max(0, allCountries.findIndex(({ cca2 }) => cca2 === current) - ROWS_ABOVE),
  );
  const jumpTo = (letter: string) =>
    list.current?.scrollToIndex({
      index: matches.findIndex(({ searchName }) => searchName.startsWith(letter)),
      animated: false,
    });

  return (
    <ModalLayer animationType="slide" label={uiStrings.countryCode} onRequestClose={onClose}>
      <View style={[styles.page, custom?.container]}>
        <View style={styles.column}>
          <View style={styles.header}>
            <ButtonIcon iconName="close" accessibilityLabel={uiStrings.close} onPress={onClose} />
            <TextInput
              value={filter}
              onChangeText={setFilter}
              placeholder={uiStrings.search}
              placeholderTextColor={palette.INPUT_COLOR_TEXT_PLACEHOLDER}
              autoCorrect={false}
              style={styles.filter}
            />
          </View>
          <FlatList
            ref={list}
            data={matches}
            keyExtractor={({ cca2 }) => cca2}
            initialScrollIndex={start}
            getItemLayout={(_data, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
            keyboardShouldPersistTaps="handled"
            // The scroll bar would cover the letters.
            showsVerticalScrollIndicator={false}
            renderItem={({ item: { searchName: _searchName, ...country } }) => (
              <PressArea
                onPress={() => onPick(country)}
                style={[styles.country, country.cca2 === current && styles.current, custom?.country]}
              >
                <Text allowFontScaling={false} style={styles.flag}>
                  {getFlag(country.cca2)}
                </Text>
                <Text numberOfLines={1} style={[styles.name, custom?.countryName]}>
                  {country.name}
                </Text>
                <Text style={styles.code}>{`+${country.callingCode}`}</Text>
              </PressArea>
            )}
          />
          {query === '' && <AlphabetStrip letters={letters} onPress={jumpTo} style={styles.alphabet} />}
        </View>
      </View>
    </ModalLayer>
  );
}

function normalise(text: string): string {
  return text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .trim()
    .toLowerCase();
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: palette.BACKGROUND_GRADIENT2 },
  column: {
    flex: 1,
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    paddingTop: overlayPaddingTop,
    paddingBottom: homeIndicatorHeight,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 8, paddingVertical: 8 },
  filter: {
    flex: 1,
    minWidth: 0,
    height: 40,
    marginRight: 8,
    paddingVertical: 0,
    paddingHorizontal: 16,
    borderRadius: 20,
    backgroundColor: palette.INPUT_BACKGROUND_COLOR,
    color: palette.INPUT_COLOR_TEXT,
    ...inputTextStyle,
    fontSize: palette.FONT_SIZE_CONTENT,
  },
  country: {
    flexDirection: 'row',
    alignItems: 'center',
    height: ROW_HEIGHT,
    paddingLeft: 16,
    paddingRight: 44,
    overflow: 'hidden',
    ...insetFocusRing,
  },
  current: { backgroundColor: palette.CARD_BACKGROUND_COLOR },
  flag: { width: 44, color: palette.COLOR_TEXT_ACTIVE, fontSize: device.platform === 'web' ? 14 : 20 },
  name: { flex: 1, color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_TITLE },
  code: { color: palette.COLOR_TEXT_ACTIVE, fontSize: palette.FONT_SIZE_CONTENT },
  alphabet: { top: overlayPaddingTop + 64, bottom: 8 + homeIndicatorHeight },
});
