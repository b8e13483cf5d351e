import { useEffect, useState } from 'react';
import { createSavedPictureId, getSavedPictureFileName } from './savedPictureId';
import type { SavedPictures, UseSavedPicture } from './savedPictures.types';

const PICTURES = 'pictures';

/** Pictures are stored in their own database, because they are too large for the browser's key-value store. */
const openDatabase = (): Promise<IDBDatabase> => {
  const opening = indexedDB.open(PICTURES);
  opening.onupgradeneeded = () => opening.result.createObjectStore(PICTURES);
  return toPromise(opening);
};

const toPromise = <Result>(request: IDBRequest<Result>): Promise<Result> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

const openStore = async (mode: IDBTransactionMode) =>
  (await openDatabase()).transaction(PICTURES, mode).objectStore(PICTURES);

/** Object URLs of the loaded pictures, by name. They are valid until the page closes. */
const objectUrls = new Map<string, string>();

async function load(name: string): Promise<string | undefined> {
  const picture: Blob | undefined = await toPromise((await openStore('readonly')).get(name));
  if (picture && !objectUrls.has(name)) objectUrls.set(name, URL.createObjectURL(picture));
  return objectUrls.get(name);
}

export const savedPictures: SavedPictures = {
  async save(path) {
    const file = await (await fetch(path)).blob();
    const picture = createSavedPictureId();
    await toPromise((await openStore('readwrite')).put(file, getSavedPictureFileName(picture)));
    return picture;
  },

  deleteOthers(current) {
    const remove = async () => {
      const store = await openStore('readwrite');
      for (const name of await toPromise(store.getAllKeys()))
        if (name !== getSavedPictureFileName(current)) store.delete(name);
    };
    remove().catch(() => {});
  },
};

export const useSavedPicture: UseSavedPicture = (picture) => {
  const name = getSavedPictureFileName(picture);
  const address = name && objectUrls.get(name);
  const [, setLoaded] = useState<string>();
  useEffect(() => {
    if (name && !address) load(name).then(setLoaded, () => {});
  }, [name, address]);
  return name ? address : picture;
};
