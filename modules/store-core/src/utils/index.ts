export { createSerialQueue } from './createSerialQueue';
export { isFunction, isRecord, isUnsafeKey } from './guards';
export { clamp, hashCode } from './math';
export { updateOrMergeValueInObservable } from './updateOrMergeValueInObservable';
