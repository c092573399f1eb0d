export { DeveloperPage } from './DeveloperPage';
export type { Phone } from './PhoneFrame';
