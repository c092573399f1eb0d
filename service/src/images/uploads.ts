import { type ApiRequest, invalidData } from '../http';
import { defineState } from '../state';

/** No SVG: it can contain scripts. */
const allowedTypes = ['image/gif', 'image/jpeg', 'image/png', 'image/webp'];

/** By image id. */
export const getUploads = defineState(() => new Map<string, { type: string; data: Buffer }>());

/** Stores the request's images and returns their ids. `field` requires that form field name. */
export function saveUploads(request: ApiRequest, field?: string): string[] {
  const { parts } = request;
  const invalid = parts.find(
    ({ name, type }) => !allowedTypes.includes(type) || (field && name !== field),
  );
  if (parts.length === 0 || invalid) throw invalidData([invalid?.name ?? field ?? 'file']);
  const uploads = getUploads(request);
  return parts.map(({ type, data }) => {
    const id = `upload-${uploads.size + 1}`;
    uploads.set(id, { type, data });
    return id;
  });
}
