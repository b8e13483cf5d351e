import { useEffect, useState } from 'react';
import { newSavedPictureName, savedPictureName } from './savedPictureName';
import type { SavedPictures, UseSavedPicture } from './savedPictures.types';

const PICTURES = 'pictures';

/** Pictures are too large for the browser's key-value store. */
const database = (): Promise<IDBDatabase> => {
  const opening = indexedDB.open(PICTURES);
  opening.onupgradeneeded = () => opening.result.createObjectStore(PICTURES);
  return resultOf(opening);
};

const resultOf = <Result>(request: IDBRequest<Result>): Promise<Result> =>
  new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

const pictures = async (mode: IDBTransactionMode) =>
  (await database()).transaction(PICTURES, mode).objectStore(PICTURES);

/** Object URLs of the loaded pictures, by name. They are valid until the page closes. */
const addresses = new Map<string, string>();

async function load(name: string): Promise<string | undefined> {
  const picture: Blob | undefined = await resultOf((await pictures('readonly')).get(name));
  if (picture && !addresses.has(name)) addresses.set(name, URL.createObjectURL(picture));
  return addresses.get(name);
}

export const savedPictures: SavedPictures = {
  async keep(path) {
    const file = await (await fetch(path)).blob();
    const picture = newSavedPictureName();
    await resultOf((await pictures('readwrite')).put(file, savedPictureName(picture)));
    return picture;
  },

  forgetOthers(kept) {
    const remove = async () => {
      const store = await pictures('readwrite');
      for (const name of await resultOf(store.getAllKeys()))
        if (name !== savedPictureName(kept)) store.delete(name);
    };
    remove().catch(() => {});
  },
};

export const useSavedPicture: UseSavedPicture = (picture) => {
  const name = savedPictureName(picture);
  const address = name && addresses.get(name);
  const [, setLoaded] = useState<string>();
  useEffect(() => {
    if (name && !address) load(name).then(setLoaded, () => {});
  }, [name, address]);
  return name ? address : picture;
};
