export { AppProvider } from './AppProvider';
export { Module } from './Module';
