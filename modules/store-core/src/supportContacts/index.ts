export {
  type CSContactInformationRepository,
  CSContactInformationRepositoryImpl,
} from './CSContactInformationRepositoryImpl';
