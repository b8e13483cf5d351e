import { useState } from 'react';
import { setup3G } from '@/store/actions/hcConfigActions';
import { useAppDispatch } from '@/store/hooks';
import { hcStrings } from '@/strings';
import { EditorScreen, RowGroup, RowInput } from '@/ui';
import { isTablet } from '@/ui/layout';
import { common } from '@/ui/theme';
import { HubIdentity } from './HubIdentity';
import { TimezoneRow, useHubTimezone } from './TimezoneRow';

const getFields = () =>
  [
    { name: 'apn', title: 'APN', placeholder: 'v-internet', maxLength: 15 },
    { name: 'pin', title: 'PIN', placeholder: '123456', maxLength: 15, isSecret: true },
    { name: 'user', title: hcStrings.papUser, placeholder: hcStrings.placeholderUser, maxLength: 25 },
    {
      name: 'pass',
      title: hcStrings.papPassword,
      placeholder: hcStrings.placeholderPass,
      maxLength: 15,
      isSecret: true,
    },
    { name: 'dial_number', title: hcStrings.dialNumber, placeholder: '*99#', maxLength: 15 },
  ] as const;

/** Connects the hub through a modem for mobile data. */
export function Setup3G() {
  const dispatch = useAppDispatch();
  const [modem, setModem] = useState({ apn: 'v-internet', pin: '', user: '', pass: '', dial_number: '*99#' });
  const [timezone, setTimezone] = useHubTimezone();

  const save = () => {
    const { apn, pin, user, pass, dial_number } = modem;
    dispatch(setup3G(apn, pin, user, pass, dial_number, timezone));
  };
  return (
    <EditorScreen
      title={hcStrings.titleSetup3G}
      tabLabel={hcStrings.titleSetup3G2}
      hasBack={!isTablet}
      onDone={save}
    >
      <HubIdentity />
      <RowGroup>
        {getFields().map(({ name, title, placeholder, maxLength, ...field }) => (
          <RowInput
            key={name}
            leftTitle={title}
            leftTitleStyle={{ fontSize: common().FONT_SIZE_CONTENT }}
            placeholder={placeholder}
            maxLength={maxLength}
            leftRightRatio={false}
            typeInput={'isSecret' in field ? 'password' : 'normal'}
            autoCapitalize="none"
            value={modem[name]}
            onChangeText={(text) => setModem((before) => ({ ...before, [name]: text }))}
          />
        ))}
      </RowGroup>
      <TimezoneRow zone={timezone} onChange={setTimezone} />
    </EditorScreen>
  );
}
