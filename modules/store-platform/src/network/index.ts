export { hasDotSegment } from './hasDotSegment';
export { useIsConnected } from './useIsConnected';
