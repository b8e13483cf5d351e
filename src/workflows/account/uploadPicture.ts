import { call } from 'redux-saga/effects';
import { loading } from '@/handles/feedback';
import { overlays } from '@/handles/overlays';
import type { PickedPicture } from '@/store/actions/authActions';
import { UPLOAD, type UploadResult } from '@/store/services/mediaUpload';
import { commonStrings } from '@/strings';

/**
 * Uploads the picture that was chosen for a profile or a home, and returns the record with the picture's URL. If the
 * upload fails, the record is returned without a picture, so that everything else can still be saved and the old
 * picture stays.
 */
export function* uploadPicture<R extends { avatar?: unknown }>(record: R) {
  const picked = record.avatar as PickedPicture | undefined;
  if (!picked?.sourceURL) return record;
  const { avatar: _picked, ...rest } = record;
  loading.show();
  try {
    const file = { url: picked.sourceURL, name: picked.filename ?? 'picture' };
    const response: UploadResult = yield call(UPLOAD, file);
    const avatar = response.success && response.statusCode === 200 && response.data?.files[0];
    if (avatar) return { ...rest, avatar };
  } catch {
  } finally {
    loading.hide();
  }
  overlays.toast?.show(commonStrings.errorUploadAvatar);
  return rest;
}
