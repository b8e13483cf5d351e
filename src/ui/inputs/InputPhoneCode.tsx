import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { getAndroidTextOffset } from '../fonts';
import { PressArea } from '../press/PressArea';
import { common } from '../theme';
import { uiStrings } from '../uiStrings';
import type { Country, CountryListProps, CountryListStyles } from './CountryList';
import { FieldFrame, type FieldProps } from './FieldFrame';

interface InputPhoneCodeProps extends FieldProps {
  rightIconName?: string;
  /** Whether to show the calling code, as a button that opens the list of countries. */
  selectLocation?: boolean;
  /** The country until the user picks one. A new value replaces the user's choice. */
  country?: Country;
  countryPickerCustomStyles?: CountryListStyles;
  onChangeCountry?: (country: Country) => void;
}

/** Phone numbers have up to 15 digits, and separators if they were copied from the contacts. */
const MAX_LENGTH = 25;
const INDIA: Country = { cca2: 'IN', callingCode: '91' };
const palette = common();

/** Input for a phone number. The country's calling code is shown before the field and isn't part of its value. */
export function InputPhoneCode({
  leftIconName = 'smartphone',
  rightIconName = 'close',
  selectLocation = true,
  country: initialCountry = INDIA,
  countryPickerCustomStyles,
  onChangeCountry,
  ...props
}: InputPhoneCodeProps) {
  const [country, setCountry] = useState(initialCountry);
  useEffect(() => setCountry(initialCountry), [initialCountry]);
  const [CountryList, setCountryList] = useState<ComponentType<CountryListProps>>();
  // Loads the list only when it is needed. If that fails, for example without a network, the next press tries again.
  const openList = () =>
    import('./CountryList').then(
      ({ default: list }) => setCountryList(() => list),
      () => {},
    );
  const closeList = () => setCountryList(undefined);
  const pick = (picked: Country) => {
    closeList();
    onChangeCountry?.(picked);
    setCountry(picked);
  };
  return (
    <>
      <FieldFrame
        keyboardType="numeric"
        maxLength={MAX_LENGTH}
        {...props}
        leftIconName={leftIconName}
        rightButton={{ iconName: rightIconName, label: uiStrings.clear }}
        beforeText={
          selectLocation && (
            <PressArea
              accessibilityLabel={`${uiStrings.countryCode}, +${country.callingCode}`}
              onPress={openList}
              style={styles.trigger}
            >
              <Text style={styles.code}>{`(+${country.callingCode})`}</Text>
            </PressArea>
          )
        }
      />
      {CountryList && (
        <CountryList
          current={country.cca2}
          styles={countryPickerCustomStyles}
          onPick={pick}
          onClose={closeList}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  trigger: { alignSelf: 'stretch', justifyContent: 'center', overflow: 'hidden', borderRadius: 8 },
  code: {
    marginLeft: 4,
    marginBottom: getAndroidTextOffset(3),
    color: palette.INPUT_COLOR_TEXT,
    fontSize: palette.FONT_SIZE_CONTENT,
    fontWeight: '400',
  },
});
