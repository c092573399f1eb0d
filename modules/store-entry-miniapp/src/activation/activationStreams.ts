import type { CustomerType } from 'lumtor-store-core';
import { BehaviorSubject, Subject } from 'rxjs';
import type { MissingField } from './activationSlices';

// How an activation runs:
//
//   link ─▶ entry screen ─▶ epics: load the missing fields
//                             │
//                             ▼
//      ┌─────────────▶ nextMissingField$ ─▶ coordinator: opens the field's step
//      │                                                      │ the customer saves
//      │ next or refused field                                ▼
//   epics ◀── shared slice: collects the data ◀── step's slice: the state of its form
//      │
//      │ no field is left: activate
//      ▼
//   accountActivated$ ─▶ coordinator: asks for the second factor, or tells the host
//
// The epics drive the coordinator through streams rather than through the store, because a refusal
// must be able to name the same step again.

/** The step to show now. Undefined outside a run, and once every step has been saved. */
export const nextMissingField$ = new BehaviorSubject<MissingField | undefined>(undefined);

export const accountActivated$ = new Subject<{
  customerType: CustomerType;
  secondFactorAuthenticationIntroRequired: boolean;
  secondFactorAuthenticationRequired: boolean;
}>();

export const getNextMissingFieldObservable = () => nextMissingField$.asObservable();

export const getOnAccountActivateObservable = () => accountActivated$.asObservable();

/** The stream outlives a run, whose step must not be shown for the next link. */
export const clearNextMissingField = () => nextMissingField$.next(undefined);
