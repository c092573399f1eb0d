export { AsyncZMLRepository } from './AsyncZMLRepository';
export {
  type ConsentDeclaration,
  type ConsentRequest,
  type ConsentRequestRepository,
  ConsentRequestRepositoryImpl,
  type PublicConsentRequest,
} from './ConsentRequestRepositoryImpl';
export {
  type FileUploadClient,
  FileUploadClientImpl,
  type FileUploadResult,
  getHeadersFromInterceptors,
  isFileUploadResult,
  type UploadFile,
} from './FileUploadClientImpl';
export { type RepositoryFactory, RepositoryProviderImpl } from './RepositoryProviderImpl';
export { UserStorageManager } from './UserStorageManager';
