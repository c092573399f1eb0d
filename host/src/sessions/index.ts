export { localeFor } from './localeFor';
export { serveSessions } from './serveSessions';
export { type Locale, locales, type Sessions } from './sessions';
