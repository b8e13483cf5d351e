interface UploadedFile {
  /** Where the file lies on this machine. */
  url: string;
  name: string;
  type: string;
}

/** Posts files as multipart parts of one name, in order. Yields the answer's text; rejects when the peer can't be reached. */
export type UploadFiles = (
  url: string,
  headers: Record<string, string>,
  part: string,
  files: UploadedFile[],
) => Promise<string>;
