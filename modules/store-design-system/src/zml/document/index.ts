export { applyZmlTransform, type ZMLTransform } from './applyZmlTransform';
export { isSupportedVersion } from './isSupportedVersion';
export { removeMarkdownTags } from './removeMarkdownTags';
export { zipObjectDeep } from './zipObjectDeep';
