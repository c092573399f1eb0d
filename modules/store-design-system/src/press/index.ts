export { Pressable } from './Pressable';
export { RootView } from './RootView';
export { ignoreStrayPress, isPressTooSoon, type PressOptions } from './strayPress';
