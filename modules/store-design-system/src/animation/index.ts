export { AnimationPlayer, type AnimationPlayerHandle } from './AnimationPlayer';
export { VectorAnimation, type VectorAnimationProps } from './VectorAnimation';
