export { ZML, ZMLContent, type ZMLProps } from './ZML';
export { ZMLComponent, type ZMLComponentProps } from './ZMLComponent';
