import satisfies from 'semver/functions/satisfies';

/** Every tile of a page is a document with the same version, and semver parses on each call. */
let lastSupportedVersion: string | undefined;

/** The renderer supports every release before 1.0.0, and no prereleases. */
export const isSupportedVersion = (version: unknown): boolean => {
  if (typeof version !== 'string') return false;
  if (version !== lastSupportedVersion && !satisfies(version, '<1.x')) return false;
  lastSupportedVersion = version;
  return true;
};
