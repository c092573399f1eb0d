export { LumtorPageScreen } from './LumtorPageScreen';
export { LumtorPageTestIDs } from './LumtorPageTestIDs';
