/** A file on the device, such as a picked photo. */
export interface LocalFile {
  uri: string;
  /** The MIME type. */
  type: string;
  filename: string;
}

/** Appends a local file to multipart form data. */
export type AppendLocalFile = (form: FormData, field: string, file: LocalFile) => Promise<void>;
