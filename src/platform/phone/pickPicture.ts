import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';

interface Size {
  width: number;
  height: number;
}

export interface PickedFile {
  /** Local URL of the picture. */
  path: string;
  name: string;
}

/**
 * Lets the user take or choose a photo, and crops it to the size. Resolves to undefined when the user cancels, and
 * rejects when the picture can't be read.
 */
export async function pickPicture(from: 'camera' | 'album', size: Size): Promise<PickedFile | undefined> {
  const launch = from === 'camera' ? ImagePicker.launchCameraAsync : ImagePicker.launchImageLibraryAsync;
  const { assets } = await launch({
    mediaTypes: ['images'],
    quality: 1,
    allowsEditing: true,
    aspect: [size.width, size.height],
  });
  const picked = assets?.[0];
  if (!picked) return undefined;
  return {
    path: await cropAndScale(picked, size),
    name: picked.fileName ?? `${Date.now()}.JPG`,
  };
}

/**
 * Crops the picture equally on both sides to the requested aspect ratio, then scales it. Needed because iPhones let the
 * user crop only to a square, and browsers don't let the user crop at all.
 */
async function cropAndScale(
  { uri, ...picked }: Size & { uri: string },
  { width, height }: Size,
): Promise<string> {
  const scale = Math.min(picked.width / width, picked.height / height);
  const cropSize = { width: Math.floor(width * scale), height: Math.floor(height * scale) };
  const picture = await ImageManipulator.manipulate(uri)
    .crop({
      ...cropSize,
      originX: Math.floor((picked.width - cropSize.width) / 2),
      originY: Math.floor((picked.height - cropSize.height) / 2),
    })
    .resize({ width: Math.round(width), height: Math.round(height) })
    .renderAsync();
  return (await picture.saveAsync({ format: SaveFormat.JPEG, compress: 1 })).uri;
}
