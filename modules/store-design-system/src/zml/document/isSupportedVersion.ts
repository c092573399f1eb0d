import type Satisfies from 'semver/functions/satisfies';

/** What nearly every document has. It spares the first one loading semver, and each tile a parse. */
const plainRelease = /^0(\.(0|[1-9]\d{0,8})){2}$/;

/** The renderer supports every release before 1.0.0, and no prereleases. */
export const isSupportedVersion = (version: unknown): boolean => {
  if (typeof version !== 'string') return false;
  if (plainRelease.test(version)) return true;
  const satisfies: typeof Satisfies = require('semver/functions/satisfies');
  return satisfies(version, '<1.x');
};
