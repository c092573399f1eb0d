export { hapticUtils } from 'lumtor-store-platform';
export * from './analytics';
export * from './dates';
export * from './images';
export * from './navigation';
export * from './root';
export * from './screenHooks';
export * from './seasons';
export * from './stateType';
