import { Directory, File, Paths } from 'expo-file-system';
import { keptName, newKeptName } from './keptName';
import type { KeptPictures, UseKeptPicture } from './keptPictures.types';

/** Determined at each call, because an update of the app moves the folder. */
const folder = () => new Directory(Paths.document, 'pictures');
const fileOf = (name: string) => new File(folder(), name);

export const keptPictures: KeptPictures = {
  async keep(path) {
    folder().create({ idempotent: true, intermediates: true });
    const picture = newKeptName();
    await new File(path).copy(fileOf(keptName(picture) as string));
    return picture;
  },

  forgetOthers(kept) {
    try {
      for (const file of folder().list()) if (file.name !== keptName(kept)) file.delete();
    } catch {
      // Either there are no pictures, or they are removed after the next change.
    }
  },
};

export const useKeptPicture: UseKeptPicture = (picture) => {
  const name = keptName(picture);
  return name ? fileOf(name).uri : picture;
};
