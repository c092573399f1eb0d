import type { ZMLAction } from 'lumtor-store-core';

/** The input reaches the function of a "CALLBACK" action; no other action reads it. */
export type PerformZMLAction = (action: ZMLAction, input?: unknown) => void;
