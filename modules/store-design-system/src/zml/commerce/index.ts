export * from './animatedAsset';
export * from './container';
export * from './images';
export * from './price';
export * from './rangeSlider';
export * from './stepper';
export * from './toggle';
export * from './unavailability';
