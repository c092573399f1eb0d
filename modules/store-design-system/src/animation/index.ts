export { Animation, type AnimationProps } from './Animation';
export { AnimationPlayer, type AnimationPlayerHandle } from './AnimationPlayer';
