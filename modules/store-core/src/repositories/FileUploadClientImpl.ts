import axios, { AxiosHeaders } from 'axios';
import { appendLocalFile } from 'lumtor-store-platform';
import { concatAll, defer, EMPTY, map, type Observable } from 'rxjs';
import {
  BridgeHeadersInterceptor,
  ErrorInterceptor,
  type ExtraHeaders,
  type HttpRequest,
  type NetworkClient,
  NetworkClientImpl,
  type RequestInterceptor,
} from '../rest';
import type { SessionManager } from '../session';
import { isRecord } from '../utils';

export interface UploadFile {
  uri: string;
  /** Base64 content, used when `uri` is empty. */
  data?: string;
  type: string;
  filename?: string;
  /** The multipart field name; defaults to "file". */
  name?: string;
}

interface FileUploadResult {
  /** The response body. */
  data: unknown;
}

export const isFileUploadResult = (item: unknown): item is FileUploadResult =>
  isRecord(item) && 'data' in item;

export interface FileUploadClient {
  post(path: string, file: UploadFile): Observable<FileUploadResult>;
  put(path: string, files: readonly UploadFile[]): Observable<FileUploadResult>;
}

/** Generous, for photos on a slow connection. */
const uploadTimeout = 5 * 60_000;

const toFormData = async (files: readonly UploadFile[]) => {
  const form = new FormData();
  for (const { uri, data, type, filename, name = 'file' } of files) {
    await appendLocalFile(form, name, {
      uri: uri || `data:${type};base64,${data}`,
      type,
      filename: filename ?? `${name}.${type.split('/').pop()}`,
    });
  }
  return form;
};

export class FileUploadClientImpl implements FileUploadClient {
  private readonly client: NetworkClient;
  private readonly getHeaders: () => Promise<ExtraHeaders>;
  private readonly sessionManager: SessionManager;

  constructor({
    sessionManager,
    getHeaders,
  }: {
    sessionManager: SessionManager;
    getHeaders: () => Promise<ExtraHeaders>;
  }) {
    const responseInterceptors = [new ErrorInterceptor(), new BridgeHeadersInterceptor()];
    this.client = new NetworkClientImpl(axios.create(), sessionManager, [], responseInterceptors, {
      apiPath: 'api',
    });
    this.getHeaders = getHeaders;
    this.sessionManager = sessionManager;
  }

  post(path: string, file: UploadFile) {
    return this.upload('post', path, [file]);
  }

  put(path: string, files: readonly UploadFile[]) {
    return this.upload('put', path, files);
  }

  private upload(method: 'post' | 'put', path: string, files: readonly UploadFile[]) {
    return defer(async () => {
      // Reading the files takes time, and they must not go out with the next customer's token.
      const isSameCustomer = this.sessionManager.captureCustomer();
      const form = await toFormData(files);
      const headers = await this.getHeaders();
      return isSameCustomer() ? this.client[method](path, form, headers, uploadTimeout) : EMPTY;
    }).pipe(
      concatAll(),
      map((data) => ({ data })),
    );
  }
}

/** Runs the interceptors on an empty request and returns the headers they set. */
export const getHeadersFromInterceptors =
  (interceptors: readonly RequestInterceptor[]) => async (): Promise<ExtraHeaders> => {
    let request: HttpRequest = { headers: new AxiosHeaders() };
    for (const { success } of interceptors) request = (await success?.(request)) ?? request;
    return Object.fromEntries(
      Object.entries(request.headers.toJSON()).map(([name, value]) => [name, String(value)]),
    );
  };
