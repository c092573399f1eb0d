export { renderZMLContent, ZML } from './ZML';
export { ZMLComponent, type ZMLComponentProps } from './ZMLComponent';
