import type { AppendLocalFile } from './LocalFile';

export const appendLocalFile: AppendLocalFile = async (form, field, { uri, type, filename }) => {
  const content = await (await fetch(uri)).blob();
  form.append(field, content.slice(0, content.size, type), filename);
};
