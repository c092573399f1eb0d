import type nl from './nl.json';

/** The Dutch table holds every key. */
export type TextKey = keyof typeof nl;
