export { GlobalPageStateRepository } from './GlobalPageStateRepository';
export { defaultStateStorage, ObservableStateStorage } from './ObservableStateStorage';
export {
  PersistedPageStateRepository,
  PersistedPageStateRepositoryInstance,
} from './PersistedPageStateRepository';
export { readOwn } from './readOwn';
