export { SupportContactItemView } from './SupportContactItemView';
