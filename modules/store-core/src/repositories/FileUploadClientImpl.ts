import axios, { AxiosHeaders } from 'axios';
import { appendLocalFile } from 'lumtor-store-platform';
import { defer, map, type Observable, switchMap } from 'rxjs';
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
  }

  post(path: string, file: UploadFile) {
    return this.upload('post', path, [file]);
  }

  put(path: string, files: readonly UploadFile[]) {
    return this.upload('put', path, files);
  }

  private upload(method: 'post' | 'put', path: string, files: readonly UploadFile[]) {
    // The headers are read last, so that the token is the one that is current when sending.
    return defer(async () => [await toFormData(files), await this.getHeaders()] as const).pipe(
      switchMap(([form, headers]) => this.client[method](path, form, headers, uploadTimeout)),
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
