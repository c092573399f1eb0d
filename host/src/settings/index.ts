export { firstSessions } from './firstSessions';
export { readSettings, type Settings } from './readSettings';
