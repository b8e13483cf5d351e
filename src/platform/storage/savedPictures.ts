import { Directory, File, Paths } from 'expo-file-system';
import { createSavedPictureId, getSavedPictureFileName } from './savedPictureId';
import type { SavedPictures, UseSavedPicture } from './savedPictures.types';

/** An update of the app can move this folder, so the app stores only the names of the files, not their paths. */
const getFolder = () => new Directory(Paths.document, 'pictures');
const getFile = (name: string) => new File(getFolder(), name);

export const savedPictures: SavedPictures = {
  async save(path) {
    getFolder().create({ idempotent: true, intermediates: true });
    const picture = createSavedPictureId();
    await new File(path).copy(getFile(getSavedPictureFileName(picture) as string));
    return picture;
  },

  deleteOthers(current) {
    try {
      for (const file of getFolder().list())
        if (file.name !== getSavedPictureFileName(current)) file.delete();
    } catch {
      // The folder may not exist yet, or a file can't be deleted now. The next call tries again.
    }
  },
};

export const useSavedPicture: UseSavedPicture = (picture) => {
  const name = getSavedPictureFileName(picture);
  return name ? getFile(name).uri : picture;
};
