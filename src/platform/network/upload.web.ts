import type { UploadFiles } from './upload.types';

export const uploadFiles: UploadFiles = async (url, headers, part, files) => {
  // Without a media server the URL is relative, and the browser would send the files to the server that hosts the app.
  if (!/^https?:/.test(url)) throw new Error('This build has no media server');
  const body = new FormData();
  for (const { url: address, name, type } of files) {
    const content = await (await fetch(address)).arrayBuffer();
    body.append(part, new Blob([content], { type }), name);
  }
  return (await fetch(url, { method: 'POST', headers, body })).text();
};
