import type { ZMLColor } from 'lumtor-store-core';
import { Color } from '../theme';
import { createLookup } from './createLookup';

/** The colour names that documents may use instead of colour values. */
export const ZMLThemeColor = {
  Black: 'BLACK',
  Blue1: 'BLUE1',
  Blue2: 'BLUE2',
  Green1: 'GREEN1',
  Green2: 'GREEN2',
  Green3: 'GREEN3',
  Green4: 'GREEN4',
  Green5: 'GREEN5',
  Grey0: 'GREY0',
  Grey1: 'GREY1',
  Grey2: 'GREY2',
  Grey3: 'GREY3',
  Grey4: 'GREY4',
  Grey5: 'GREY5',
  Orange1: 'ORANGE1',
  Orange2: 'ORANGE2',
  PaperGrey0: 'PAPERGREY0',
  PaperGrey1: 'PAPERGREY1',
  PaperGrey2: 'PAPERGREY2',
  Red1: 'RED1',
  Red2: 'RED2',
  White: 'WHITE',
  Yellow1: 'YELLOW1',
  Yellow2: 'YELLOW2',
  Yellow3: 'YELLOW3',
  Yellow4: 'YELLOW4',
  Yellow5: 'YELLOW5',
} as const;
export type ZMLThemeColor = (typeof ZMLThemeColor)[keyof typeof ZMLThemeColor];

const colors: Record<ZMLThemeColor, string> = {
  BLACK: Color.Black,
  BLUE1: Color.Blue1,
  BLUE2: Color.Blue2,
  GREEN1: Color.Green1,
  GREEN2: Color.Green2,
  GREEN3: Color.Green3,
  GREEN4: Color.Green4,
  GREEN5: Color.Green5,
  GREY0: Color.Grey0,
  GREY1: Color.Grey1,
  GREY2: Color.Grey2,
  GREY3: Color.Grey3,
  GREY4: Color.Grey4,
  GREY5: Color.Grey5,
  ORANGE1: Color.Orange1,
  ORANGE2: Color.Orange2,
  PAPERGREY0: Color.Grey0,
  PAPERGREY1: Color.Grey1,
  PAPERGREY2: Color.Grey2,
  RED1: Color.Red1,
  RED2: Color.Red2,
  WHITE: Color.White,
  YELLOW1: Color.Yellow1,
  YELLOW2: Color.Yellow2,
  YELLOW3: Color.Yellow3,
  YELLOW4: Color.Yellow4,
  YELLOW5: Color.Yellow5,
};

/** Resolves a theme colour name; returns undefined for any other string. */
export const colorFromZML = createLookup(colors);

export const isZMLThemeColor = (text: string | undefined): text is ZMLThemeColor =>
  colorFromZML(text) !== undefined;

/** Resolves a theme colour name; other colours pass through. */
export function ZMLColorFormatter(color: ZMLColor): string;
export function ZMLColorFormatter(color: ZMLColor | undefined): string | undefined;
export function ZMLColorFormatter(color: ZMLColor | undefined): string | undefined {
  return colorFromZML(color) ?? color;
}
