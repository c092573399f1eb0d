export { isSafeLink, linkOpener, openLink } from './linkOpener';
