export { createSerialQueue } from './createSerialQueue';
export { isFunction, isPlainObject, isRecord, isUnsafeKey } from './guards';
export { clamp, hashCode } from './math';
export { updateOrMergeValueInObservable } from './updateOrMergeValueInObservable';
