export { DerivativeImage, type DerivativeImageProps } from './DerivativeImage';
export { LocalImage, type LocalImageProps } from './LocalImage';
