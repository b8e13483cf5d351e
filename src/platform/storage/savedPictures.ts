import { Directory, File, Paths } from 'expo-file-system';
import { newSavedPictureName, savedPictureName } from './savedPictureName';
import type { SavedPictures, UseSavedPicture } from './savedPictures.types';

/** Determined at each call, because an update of the app moves the folder. */
const folder = () => new Directory(Paths.document, 'pictures');
const fileOf = (name: string) => new File(folder(), name);

export const savedPictures: SavedPictures = {
  async keep(path) {
    folder().create({ idempotent: true, intermediates: true });
    const picture = newSavedPictureName();
    await new File(path).copy(fileOf(savedPictureName(picture) as string));
    return picture;
  },

  forgetOthers(kept) {
    try {
      for (const file of folder().list()) if (file.name !== savedPictureName(kept)) file.delete();
    } catch {
      // Either there are no pictures, or they are removed after the next change.
    }
  },
};

export const useSavedPicture: UseSavedPicture = (picture) => {
  const name = savedPictureName(picture);
  return name ? fileOf(name).uri : picture;
};
