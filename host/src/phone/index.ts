export { PhonePage } from './PhonePage';
