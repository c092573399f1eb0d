import { map } from 'rxjs';
import { setIsPaymentProfileChanging } from '../shared/sharedSlice';
import type { AppEpic } from '../store';

export const paymentProfileChangeEpic: AppEpic = (_action$, _state$, { repositoryProvider }) =>
  repositoryProvider.paymentProfileRepository.isChanging$.pipe(map(setIsPaymentProfileChanging));
