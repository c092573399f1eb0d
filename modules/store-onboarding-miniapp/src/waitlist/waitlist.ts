import {
  arrayOrEmpty,
  enumOr,
  isLumtorNetworkError,
  type LumtorNetworkError,
  maybe,
} from 'lumtor-store-core';
import { GiftArticleSchema } from 'lumtor-store-gifts';
import * as v from 'valibot';

export enum WaveStatus {
  Pending = 'PENDING',
  Ready = 'READY',
  Selected = 'SELECTED',
}

/** A round of wait softeners: gifts for the first order, of which the customer picks one. */
export const WaveSchema = v.looseObject({
  id: v.string(),
  status: enumOr(WaveStatus, WaveStatus.Pending),
  /** Another wave will follow this one. */
  hasNext: v.fallback(v.boolean(), false),
  articles: arrayOrEmpty(GiftArticleSchema),
});

export type Wave = v.InferOutput<typeof WaveSchema>;

export const WaitlistIntroSchema = v.looseObject({
  city: v.string(),
  runnerImageId: maybe(v.string()),
  runnerSignatureImageId: maybe(v.string()),
});

export type WaitlistIntro = v.InferOutput<typeof WaitlistIntroSchema>;

export const WaitlistPositionSchema = v.looseObject({
  currentPosition: v.number(),
  /** The position when the customer last looked. */
  previousPosition: maybe(v.number()),
  city: v.fallback(v.string(), ''),
});

export type WaitlistPosition = v.InferOutput<typeof WaitlistPositionSchema>;

enum WaitSoftenerErrorCode {
  WaitSoftenerAlreadySelected = 'WAITSOFTENER_ALREADY_SELECTED',
}

const isWaitSoftenerError = (body: unknown): body is LumtorNetworkError =>
  isLumtorNetworkError(body);

export const isAlreadySelectedError = (body: unknown): boolean =>
  isWaitSoftenerError(body) && body.code === WaitSoftenerErrorCode.WaitSoftenerAlreadySelected;
