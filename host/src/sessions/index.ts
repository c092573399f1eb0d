export { localeFor } from './localeFor';
export { recallCustomer } from './recallCustomer';
export { serveSessions } from './serveSessions';
export { type Locale, locales, type Sessions } from './sessions';
