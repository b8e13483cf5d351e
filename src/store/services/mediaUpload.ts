import { brandConfig } from '@/platform/environment/brand';
import { settings } from '@/platform/environment/settings';
import { uploadFiles } from '@/platform/network/upload';
import { launch } from '../launch';

interface PictureFile {
  url: string;
  name: string;
}

export interface UploadResult {
  success: boolean;
  statusCode?: number;
  message?: string;
  /** The addresses at which the pictures are now stored. */
  data?: { files: string[] };
}

/** Stores pictures on the brand's media host. Rejects when that fails or when its answer isn't JSON. */
export async function UPLOAD(files?: PictureFile | PictureFile[]): Promise<UploadResult> {
  const list = files ? [files].flat() : [];
  if (list.length === 0) {
    return { success: true, statusCode: 200, message: 'Upload thành công', data: { files: [] } };
  }
  const answer = await uploadFiles(
    `${mediaHost()}/site/upload`,
    { 'X-Vesk-Api-Key': settings.mediaApiKey, accept: 'application/json' },
    'UploadForm[files][]',
    // The host expects this type in place of the picture's own.
    list.map(({ url, name }) => ({ url, name: name.replaceAll(' ', '_'), type: 'multipart/form-data' })),
  );
  return JSON.parse(answer);
}

/** Vesk keeps the pictures of its test servers apart. */
const mediaHost = (): string =>
  brandConfig.isVesk && launch.typeServer !== 'product' ? settings.mediaTestUrl : settings.mediaUrl;
