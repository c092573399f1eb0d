// The entry point `lumtor-host/launches`. It loads in plain Node.js: no React, DOM or CSS.
export { createHost, type Host, launches } from './host';
export type { Launch } from './MiniApp';
export { defaultCustomer } from './serviceClient';
export { readSettings, type Settings } from './settings';
