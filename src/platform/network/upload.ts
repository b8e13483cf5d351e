import BlobUtil from 'react-native-blob-util';
import type { UploadFiles } from './upload.types';

/** Native code reads the files while it sends them, so large pictures never pass through JavaScript. */
export const uploadFiles: UploadFiles = async (url, headers, part, files) => {
  const parts = files.map((file) => ({
    name: part,
    filename: file.name,
    type: file.type,
    data: BlobUtil.wrap(decodeURIComponent(file.url.replace('file://', ''))),
  }));
  const response = await BlobUtil.fetch(
    'POST',
    url,
    { ...headers, 'Content-Type': 'multipart/form-data' },
    parts,
  );
  return response.text();
};
