import { brandConfig } from '@/platform/environment/brand';
import { settings } from '@/platform/environment/settings';
import { uploadFiles } from '@/platform/network/upload';
import { launchSettings } from '../launchSettings';

interface PictureFile {
  url: string;
  name: string;
}

export interface UploadResult {
  success: boolean;
  statusCode?: number;
  message?: string;
  /** The URLs of the uploaded pictures. */
  data?: { files: string[] };
}

/** Uploads pictures to the brand's media server. Rejects if the upload fails or the response isn't JSON. */
export async function UPLOAD(files?: PictureFile | PictureFile[]): Promise<UploadResult> {
  const list = files ? [files].flat() : [];
  if (list.length === 0) {
    return { success: true, statusCode: 200, message: 'Upload thành công', data: { files: [] } };
  }
  const response = await uploadFiles(
    `${getMediaHost()}/site/upload`,
    { 'X-Vesk-Api-Key': settings.mediaApiKey, accept: 'application/json' },
    'UploadForm[files][]',
    // The server expects this type instead of the picture's own.
    list.map(({ url, name }) => ({ url, name: name.replaceAll(' ', '_'), type: 'multipart/form-data' })),
  );
  return JSON.parse(response);
}

/** Vesk's test servers use a separate media server. */
const getMediaHost = (): string =>
  brandConfig.isVesk && launchSettings.typeServer !== 'product' ? settings.mediaTestUrl : settings.mediaUrl;
