import type { UploadFiles } from './upload.types';

export const uploadFiles: UploadFiles = async (url, headers, part, files) => {
  const body = new FormData();
  for (const { url: address, name, type } of files) {
    const content = await (await fetch(address)).arrayBuffer();
    body.append(part, new Blob([content], { type }), name);
  }
  return (await fetch(url, { method: 'POST', headers, body })).text();
};
