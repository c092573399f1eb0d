export { AsyncZMLRepository } from './AsyncZMLRepository';
export {
  type ConsentRequest,
  type ConsentRequestRepository,
  ConsentRequestRepositoryImpl,
  type PublicConsentRequest,
} from './ConsentRequestRepositoryImpl';
export {
  type FileUploadClient,
  FileUploadClientImpl,
  getHeadersFromInterceptors,
  isFileUploadResult,
  type UploadFile,
} from './FileUploadClientImpl';
export { RepositoryProviderImpl } from './RepositoryProviderImpl';
export { UserStorageManager } from './UserStorageManager';
