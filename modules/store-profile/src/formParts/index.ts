export { fieldError } from './fieldError';
export { IllustratedHeader } from './IllustratedHeader';
