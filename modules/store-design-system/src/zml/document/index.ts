export { hasZMLContent } from './hasZMLContent';
export { isSupportedVersion } from './isSupportedVersion';
export { applyZmlTransform, removeMarkdownTags } from './markup';
export { zipObjectDeep } from './zipObjectDeep';
