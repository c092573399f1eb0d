export { isSupportedVersion } from './isSupportedVersion';
export { applyZmlTransform, removeMarkdownTags, type ZMLTransform } from './markup';
export { zipObjectDeep } from './zipObjectDeep';
