import { useRef, useState } from 'react';
import { View } from 'react-native';
import { showMessage } from '@/handles/feedback';
import { addHome } from '@/store/actions/homeActions';
import { useAppDispatch } from '@/store/hooks';
import { isDomainHC } from '@/store/services/validators';
import type { AddressInfo } from '@/store/types';
import { homeStrings } from '@/strings';
import { RowInput } from '@/ui';
import { useUnsavedWarning } from '@/ui/editing/unsavedChanges';
import type { RowFieldHandle } from '@/ui/rows/useRowField';
import { common } from '@/ui/theme';
import { AddressRow } from './AddressRow';
import { findTimezone } from './findTimezone';
import { HomeFormPage, VILLA_HOME_TYPE } from './HomeFormPage';
import { HomeNameRow, MAX_NAME_LENGTH } from './HomeNameRow';
import { type HomeAvatar, HomePicture } from './HomePicture';

/** Form for a new home. Its hub is added later. */
export function AddHome() {
  const dispatch = useAppDispatch();
  const [name, setName] = useState('');
  const [domain, setDomain] = useState('');
  const [address, setAddress] = useState<AddressInfo>();
  const [avatar, setAvatar] = useState<HomeAvatar>(null);
  useUnsavedWarning(!!(name || domain || address || avatar));
  const nameField = useRef<RowFieldHandle>(null);
  const domainField = useRef<RowFieldHandle>(null);

  const save = async () => {
    const focusOnOk = (field: typeof nameField) => ({ onOk: () => field.current?.focus() });
    if (!name.trim()) return showMessage(homeStrings.errorHomeNameIsNull, focusOnOk(nameField));
    if (!domain.trim()) return showMessage(homeStrings.errorDNSIsNull, focusOnOk(domainField));
    if (!isDomainHC(domain.trim())) return showMessage(homeStrings.errorDNSisValid, focusOnOk(domainField));
    if (!address?.geometry) return showMessage(homeStrings.errorLocationIsNull);
    const timezone = await findTimezone(address);
    dispatch(
      addHome({ name, domain, mac: '', avatar, address_info: address, type: VILLA_HOME_TYPE, timezone }),
    );
  };

  return (
    <HomeFormPage
      title={homeStrings.addHC}
      button={{
        title: homeStrings.save,
        backgroundColor: common().STATUS_ONLINE_COLOR,
        color: 'black',
        onPress: save,
      }}
    >
      <View>
        <HomeNameRow
          ref={nameField}
          submitBehavior="submit"
          onSubmitEditing={() => domainField.current?.focus()}
          value={name}
          onChangeText={setName}
        />
        <RowInput
          ref={domainField}
          leftRightRatio={false}
          leftTitle={homeStrings.dns}
          placeholder={homeStrings.inputDNS}
          autoCapitalize="none"
          returnKeyType="done"
          maxLength={MAX_NAME_LENGTH}
          value={domain}
          onChangeText={(text) => setDomain(text.toLowerCase())}
        />
        <AddressRow address={address} onChange={setAddress} />
      </View>
      <HomePicture avatar={avatar} onPick={setAvatar} />
    </HomeFormPage>
  );
}
