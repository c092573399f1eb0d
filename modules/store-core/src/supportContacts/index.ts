export {
  type CSContactInformationRepository,
  CSContactInformationRepositoryImpl,
} from './CSContactInformationRepositoryImpl';
export {
  AvailableSupportContactItems,
  EmailSupportItem,
  getAvailableSupportContactItems,
  PhoneSupportItem,
  type SupportContactDetails,
  type SupportContactItem,
  SupportContactItemType,
  WhatsAppSupportItem,
} from './supportContactItems';
