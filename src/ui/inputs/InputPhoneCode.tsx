import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { liftOnAndroid } from '../fonts';
import { PressArea } from '../press/PressArea';
import { common } from '../theme';
import { uiStrings } from '../uiStrings';
import type { Country, CountryListProps, CountryListStyles } from './CountryList';
import { FieldFrame, type FieldProps } from './FieldFrame';

interface InputPhoneCodeProps extends FieldProps {
  rightIconName?: string;
  /** Offers the list of countries. */
  selectLocation?: boolean;
  /** The country shown until the user picks one. Another one given later is shown, too. */
  country?: Country;
  countryPickerCustomStyles?: CountryListStyles;
  onChangeCountry?: (country: Country) => void;
}

const INDIA: Country = { cca2: 'IN', callingCode: '91' };
const palette = common();

/** A phone number behind its country's calling code. The code never enters the text. */
export function InputPhoneCode({
  leftIconName = 'smartphone',
  rightIconName = 'close',
  selectLocation = true,
  country: givenCountry = INDIA,
  countryPickerCustomStyles,
  onChangeCountry,
  ...props
}: InputPhoneCodeProps) {
  const [country, setCountry] = useState(givenCountry);
  useEffect(() => setCountry(givenCountry), [givenCountry]);
  const [CountryList, setCountryList] = useState<ComponentType<CountryListProps>>();
  // The list of all countries is fetched when someone asks for it. Without a network the next press tries again.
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
        maxLength={15}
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
    marginBottom: liftOnAndroid(3),
    color: palette.INPUT_COLOR_TEXT,
    fontSize: palette.FONT_SIZE_CONTENT,
    fontWeight: '400',
  },
});
