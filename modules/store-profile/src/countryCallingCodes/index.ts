export { CountryCallingCodeBottomSheet } from './CountryCallingCodeBottomSheet';
export { CountryCallingCodeButton } from './CountryCallingCodeButton';
export {
  CountryCallingCodeProvider,
  type LocalizedCountryCallingCode,
} from './CountryCallingCodeProvider';
