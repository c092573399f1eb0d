export { Stage } from './Stage';
export { useStage } from './useStage';
