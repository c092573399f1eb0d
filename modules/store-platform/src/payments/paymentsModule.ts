import NativeLumtorPayments, { type Spec } from './NativeLumtorPayments';

/** Null if the host does not provide it. */
export const paymentsModule: Spec | null | undefined = NativeLumtorPayments;
