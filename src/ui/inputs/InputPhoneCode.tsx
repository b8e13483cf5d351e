import { lazy, Suspense, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { device } from '@/platform/device';
import { Icon } from '../Icon';
import { PressArea } from '../press/PressArea';
import { common } from '../theme';
import { uiStrings } from '../uiStrings';
import type { Country, CountryListStyles } from './CountryList';
import { FieldFrame, type FieldProps } from './FieldFrame';

export interface InputPhoneCodeProps extends FieldProps {
  rightIconName?: string;
  /** Offers the country picker. */
  selectLocation?: boolean;
  /** The country shown first; later changes are not followed. */
  country?: Country;
  countryPickerCustomStyles?: CountryListStyles;
  onChangeCountry?: (country: Country) => void;
}

// The list of all countries comes when someone asks for it.
const CountryList = lazy(() => import('./CountryList'));

const INDIA: Country = { cca2: 'IN', callingCode: '91' };
const palette = common();

/** A phone number behind its country's calling code. The code never enters the text. */
export function InputPhoneCode({
  leftIconName = 'account-circle',
  rightIconName = 'close',
  selectLocation = true,
  country: firstCountry = INDIA,
  countryPickerCustomStyles,
  onChangeCountry,
  ...props
}: InputPhoneCodeProps) {
  const [country, setCountry] = useState(firstCountry);
  const [isPicking, setIsPicking] = useState(false);
  const pick = (picked: Country) => {
    setIsPicking(false);
    onChangeCountry?.(picked);
    setCountry(picked);
  };
  return (
    <>
      <FieldFrame
        {...props}
        glyph={Icon}
        leftIconName={leftIconName}
        rightButton={{ iconName: rightIconName, label: uiStrings.clear }}
        beforeText={
          selectLocation && (
            <PressArea onPress={() => setIsPicking(true)} style={styles.trigger}>
              <Text style={styles.code}>{`(+${country.callingCode})`}</Text>
            </PressArea>
          )
        }
      />
      {isPicking && (
        <Suspense fallback={null}>
          <CountryList
            current={country.cca2}
            styles={countryPickerCustomStyles}
            onPick={pick}
            onClose={() => setIsPicking(false)}
          />
        </Suspense>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  trigger: { alignSelf: 'stretch', justifyContent: 'center', overflow: 'hidden', borderRadius: 8 },
  code: {
    marginLeft: 4,
    marginBottom: device.os === 'android' ? 3 : 0,
    color: palette.INPUT_COLOR_TEXT,
    fontSize: palette.FONT_SIZE_CONTENT,
    fontWeight: '400',
  },
});
