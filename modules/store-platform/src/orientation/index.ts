export { watchRoll } from './watchRoll';
