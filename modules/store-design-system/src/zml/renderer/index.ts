export { renderZMLContent, ZML, type ZMLProps } from './ZML';
export { ZMLComponent, type ZMLComponentProps } from './ZMLComponent';
