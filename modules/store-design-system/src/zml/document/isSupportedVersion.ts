import satisfies from 'semver/functions/satisfies';

/** Whether this renderer reads documents of the version: every release before 1.0.0. */
export const isSupportedVersion = (version: unknown): boolean =>
  typeof version === 'string' && satisfies(version, '<1.x');
