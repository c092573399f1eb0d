export { FormHeader } from './FormHeader';
export { fieldError } from './fieldError';
