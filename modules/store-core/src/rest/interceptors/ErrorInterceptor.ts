import { CoreApi } from '../../bridgeApi';
import { isCommonNetworkError, serverErrorOf } from '../../errors';
import type { HttpResponse, ResponseInterceptor } from './Interceptor';

/** Tells the host when the server asks for the second factor, which it may do at any call. */
export class ErrorInterceptor implements ResponseInterceptor {
  success = (response: HttpResponse) => response;

  error = async (failure: unknown): Promise<never> => {
    if (isCommonNetworkError(serverErrorOf(failure))) {
      CoreApi.events().emitOnTwoFactorAuthenticationRequired();
    }
    throw failure;
  };
}
