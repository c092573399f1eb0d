export { type RepositoryFactory, RepositoryProviderImpl } from './RepositoryProviderImpl';
export { UserStorageManager } from './UserStorageManager';
export {
  type FileUploadClient,
  FileUploadClientImpl,
  type FileUploadResult,
  getHeadersFromInterceptors,
  isFileUploadResult,
  type UploadFile,
} from './upload';
