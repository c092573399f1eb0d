import type { Call } from '../http/call';

/**
 * Markup documents, and the server actions that belong to them. One file per document; each adds
 * its line here:
 *
 *     call('GET api/documents/tile-wall', { access: 'anyone' }, ({ language }) => tileWall(language))
 */
export const documentCalls: Call[] = [];

/** The documents' own pictures: image id to SVG text with a viewBox. Products have theirs already. */
export const documentPictures: Record<string, string> = {};
