export { PhoneNumberForm } from './PhoneNumberForm';
