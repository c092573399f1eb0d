export { Pressable } from './Pressable';
export { RootView } from './RootView';
export { ignoreStrayPress, isStrayPress } from './strayPress';
