export { EmptyPage } from './EmptyPage';
export { knownRoots } from './knownRoots';
export { RootView } from './RootView';
export { hostRoot, isRegistered, registeredRoots, runRoot } from './runRoot';
