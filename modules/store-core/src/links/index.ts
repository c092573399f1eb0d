export { isSafeLink, linkOpener } from './linkOpener';
