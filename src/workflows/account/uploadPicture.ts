import { call } from 'redux-saga/effects';
import { loading } from '@/handles/feedback';
import { overlays } from '@/handles/overlays';
import type { PickedPicture } from '@/store/actions/authActions';
import { UPLOAD, type UploadResult } from '@/store/services/mediaUpload';
import { commonStrings } from '@/strings';

/**
 * Stores the picture that was picked for a profile or a home, and gives the record with the address of it. When that
 * fails, the record comes without a picture: it is saved all the same, and the old picture stays.
 */
export function* uploadPicture<R extends { avatar?: unknown }>(record: R) {
  const picked = record.avatar as PickedPicture | undefined;
  if (!picked?.sourceURL) return record;
  const { avatar: _picked, ...rest } = record;
  loading.show();
  try {
    const file = { url: picked.sourceURL, name: picked.filename ?? 'picture' };
    const answer: UploadResult = yield call(UPLOAD, file);
    const avatar = answer.success && answer.statusCode === 200 && answer.data?.files[0];
    if (avatar) return { ...rest, avatar };
  } catch {
  } finally {
    loading.hide();
  }
  overlays.toast?.show(commonStrings.errorUploadAvatar);
  return rest;
}
