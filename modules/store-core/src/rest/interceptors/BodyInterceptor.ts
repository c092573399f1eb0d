/*
 * Converts query parameters and body to snake_case keys on the way out.
 */
import { convertKeysToSnakeCase } from '../convertKeys';
import type { HttpRequest, RequestInterceptor } from './Interceptor';

export class BodyInterceptor implements RequestInterceptor {
  success = (request: HttpRequest) => {
    // The request gets a converted copy; the caller's object keeps its keys.
    if (request.params) request.params = convertKeysToSnakeCase<unknown>(request.params);
    if (request.data) request.data = convertKeysToSnakeCase<unknown>(request.data);
    return request;
  };
}
