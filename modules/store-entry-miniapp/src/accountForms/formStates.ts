import { type AsyncState, failure, idle } from 'lumtor-store-app-kit';
import { CustomerType, type LumtorNetworkError } from 'lumtor-store-core';

/**
 * An error state's `data` is the server's refusal, which may name a field of the form. A later step
 * can cause it, so the forms render this state, and not that of their own submission.
 */
export type FormState<Data = undefined> = AsyncState<Data, LumtorNetworkError>;

export const formInitialState: { state: FormState } = { state: idle() };

export const refused = (error: LumtorNetworkError) => failure({ message: error.message }, error);

export interface CustomerTypeState {
  customerTypes: readonly CustomerType[];
  selectedCustomerType: CustomerType;
  state: FormState;
}

export const customerTypeInitialState: CustomerTypeState = {
  customerTypes: [CustomerType.Consumer, CustomerType.Business],
  selectedCustomerType: CustomerType.Consumer,
  state: idle(),
};
