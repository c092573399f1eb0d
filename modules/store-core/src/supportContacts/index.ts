export {
  type CSContactInformationRepository,
  CSContactInformationRepositoryImpl,
} from './CSContactInformationRepositoryImpl';
export {
  getAvailableSupportContactItems,
  type SupportContactItem,
  SupportContactItemType,
} from './supportContactItems';
