export { Pressable } from './Pressable';
export { RootView } from './RootView';
export { ignoreStrayPress } from './strayPress';
