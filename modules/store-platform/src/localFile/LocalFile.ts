/** A file on the device, for instance a picked photo. */
export interface LocalFile {
  uri: string;
  /** Its MIME type. */
  type: string;
  filename: string;
}

/** Puts a file's content into a form that is about to be sent. */
export type AppendLocalFile = (form: FormData, field: string, file: LocalFile) => Promise<void>;
