interface UploadedFile {
  /** Local URL of the file. */
  url: string;
  name: string;
  type: string;
}

/**
 * Posts the files in order as multipart parts, which are all named `part`. Resolves to the response's text. Rejects
 * when the server can't be reached.
 */
export type UploadFiles = (
  url: string,
  headers: Record<string, string>,
  part: string,
  files: UploadedFile[],
) => Promise<string>;
