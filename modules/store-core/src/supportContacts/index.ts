export {
  type CSContactInformationRepository,
  CSContactInformationRepositoryImpl,
} from './CSContactInformationRepositoryImpl';
export {
  AvailableSupportContactItems,
  EmailSupportItem,
  getAvailableSupportContactItems,
  PhoneSupportItem,
  type SupportContactItem,
  SupportContactItemType,
  WhatsAppSupportItem,
} from './supportContactItems';
