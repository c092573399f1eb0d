export { LumtorPageRepositoryImpl } from './LumtorPageRepositoryImpl';
export {
  type LumtorPageRepositoryProvider,
  LumtorPageRepositoryProviderImpl,
} from './LumtorPageRepositoryProviderImpl';
export { TaskRepository } from './TaskRepository';
