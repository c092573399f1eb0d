import type { AppendLocalFile } from './LocalFile';

/** React Native reads the file natively while sending the request. */
export const appendLocalFile: AppendLocalFile = async (form, field, { uri, type, filename }) => {
  const part: unknown = { uri, type, name: filename };
  // React Native's FormData takes this object instead of a Blob, but the DOM types disagree.
  form.append(field, part as Blob);
};
