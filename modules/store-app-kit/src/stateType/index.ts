export { StateType } from './StateType';
