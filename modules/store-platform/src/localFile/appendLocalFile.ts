import type { AppendLocalFile } from './LocalFile';

/** The phone reads the file while it sends the form. */
export const appendLocalFile: AppendLocalFile = async (form, field, { uri, type, filename }) => {
  const part: unknown = { uri, type, name: filename };
  // React Native's forms take such a record where a browser's take a blob.
  form.append(field, part as Blob);
};
