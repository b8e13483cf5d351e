import { useRef, useState } from 'react';
import { loading, showBanner, showMessage } from '@/handles/feedback';
import {
  type PickedPicture,
  type ProfileFields,
  userUpdateProfile,
  userUpdateProfileConfirm,
} from '@/store/actions/authActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { getPhonenumber } from '@/store/services/phoneNumber';
import { isPhoneNumber, isValidEmail } from '@/store/services/validators';
import type { UserInfo } from '@/store/slices/config';
import { commonStrings } from '@/strings';
import { isEmailDeliverable } from './isEmailDeliverable';

interface ProfileForm {
  name: string;
  email: string;
  phone: string;
  callingCode: string;
  /** Newly picked picture. Until there is one, the stored picture is shown. */
  picture?: PickedPicture;
}

interface ProfileEvents {
  /** Called when the user has to enter the code that was sent to a new address or number. */
  onCodeRequired: () => void;
  onConfirmed: () => void;
}

/** Holds the profile while the user edits it, and sends it to the cloud. */
export function useProfile({ onCodeRequired, onConfirmed }: ProfileEvents) {
  const dispatch = useAppDispatch();
  const user = useAppSelector(({ config }) => config.userInfo);
  const country = useAppSelector(({ config }) => config.country);
  const [form, setForm] = useState<ProfileForm>({
    name: user.name ?? '',
    email: user.email ?? '',
    phone: '',
    callingCode: country.callingCode,
  });
  const [hasChanged, setHasChanged] = useState(false);
  const sent = useRef<Partial<UserInfo>>({});
  const [codeError, setCodeError] = useState<string>();
  const [isCodeResent, setIsCodeResent] = useState(false);

  const name = form.name.trim();
  const email = form.email.trim();
  const phone = form.phone.trim() && getPhonenumber(form.phone, form.callingCode);
  const hasNewEmail = !!email && email !== user.email;
  const hasNewPhone = !!phone && !user.phone;
  const hasNewName = name !== (user.name ?? '').trim();

  const change = (fields: Partial<ProfileForm>) => {
    setForm((before) => ({ ...before, ...fields }));
    setHasChanged(true);
  };
  const findError = async (): Promise<string | undefined> => {
    if (!name) return commonStrings.nameIsNotNull;
    if (hasNewEmail && !isValidEmail(email)) return commonStrings.errorEmailNotValid;
    if (hasNewPhone && !isPhoneNumber(phone)) return commonStrings.errorPhoneNotValid;
    if (!hasNewEmail) return undefined;
    loading.show();
    const isDeliverable = await isEmailDeliverable(email);
    loading.hide();
    return isDeliverable ? undefined : commonStrings.diaChiEmailKhongDung;
  };
  const finish = () => {
    // The picture's upload has failed. The user has already seen an error message, and can try again.
    if (form.picture && !sent.current.avatar) return;
    showBanner(commonStrings.updateProfileSuccess);
    setHasChanged(false);
  };
  const getNewContact = () => ({
    email: hasNewEmail ? email : undefined,
    phone: hasNewPhone ? phone : undefined,
  });

  return {
    user,
    country,
    form,
    change,
    /** The cloud's reason for refusing the code. */
    codeError,
    isCodeResent,
    canSave: hasChanged && (hasNewName || !!form.picture || hasNewEmail || hasNewPhone),

    async save(isResending = false) {
      setIsCodeResent(false);
      const error = await findError();
      if (error) {
        showMessage(error);
        return;
      }
      const { email: newEmail, phone: phonenumber } = getNewContact();
      const data: ProfileFields = { name };
      if (form.picture) data.avatar = form.picture;
      if (newEmail) data.email = newEmail;
      if (phonenumber) data.phonenumber = phonenumber;
      const needConfirm = !!newEmail || !!phonenumber;
      const onDoneUpdate = (profile?: unknown) => {
        sent.current = profile as Partial<UserInfo>;
        setCodeError(undefined);
        setIsCodeResent(isResending);
        if (needConfirm) onCodeRequired();
        else finish();
      };
      dispatch(userUpdateProfile({ data, needConfirm, onDoneUpdate }));
    },

    confirm(verify_code: string) {
      if (!verify_code.trim()) {
        showMessage(commonStrings.errorVerifyCodeIsNull);
        return;
      }
      const { email: sentEmail, phonenumber } = sent.current;
      const data: Record<string, string> = { verify_code };
      if (sentEmail) data.email = sentEmail;
      if (phonenumber) data.phone = phonenumber;
      const onDoneConfirm = () => {
        onConfirmed();
        finish();
      };
      dispatch(
        userUpdateProfileConfirm({ data, dataUpdate: sent.current, onDoneConfirm, onRefused: setCodeError }),
      );
    },
  };
}
