export { isolate } from './isolate';
export { ModalRegion } from './ModalRegion';
export { Stage } from './Stage';
export { useStage } from './useStage';
