export {
  type FileUploadClient,
  FileUploadClientImpl,
  type FileUploadResult,
  isFileUploadResult,
  type UploadFile,
} from './FileUploadClientImpl';
export { getHeadersFromInterceptors } from './getHeadersFromInterceptors';
