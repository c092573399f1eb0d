export { AuthenticationInterceptor } from './AuthenticationInterceptor';
export { BodyInterceptor } from './BodyInterceptor';
export { BridgeHeadersInterceptor } from './BridgeHeadersInterceptor';
export { ErrorInterceptor } from './ErrorInterceptor';
export { HeadersInterceptor } from './HeadersInterceptor';
export type {
  HttpRequest,
  HttpResponse,
  RequestInterceptor,
  ResponseInterceptor,
} from './Interceptor';
