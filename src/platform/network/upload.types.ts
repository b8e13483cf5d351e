interface UploadedFile {
  /** Local URL of the file. */
  url: string;
  name: string;
  type: string;
}

/**
 * Posts files as multipart parts with the same name, in order. Resolves to the response's text. Rejects when the server
 * can't be reached.
 */
export type UploadFiles = (
  url: string,
  headers: Record<string, string>,
  part: string,
  files: UploadedFile[],
) => Promise<string>;
