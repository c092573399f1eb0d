export {
  type AccountSwitchingData,
  AccountSwitchingRepositoryImpl,
} from './AccountSwitchingRepositoryImpl';
