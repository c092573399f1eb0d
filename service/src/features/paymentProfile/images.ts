/*
 * Draws a tile for each payment method and each bank as a string of vector shapes, and collects
 * them by image id. The id functions at the end make the keys of that collection and are also used
 * to build image URLs, so the two always match.
 */
import { ball, box, line, path } from '../../images/shapes';
import { banks, type PaymentMethod } from './profile';

// Plain drawings of our own, not the brands' logos.

const white = '#ffffff';
/**
 * The background has to come first in the string, because later shapes are painted over earlier
 * ones.
 */
const tile = (colour: string, drawing: string) => box(0, 18, 120, 84, 12, colour) + drawing;

/**
 * Shared by iDEAL and all banks, which differ only in the colour of the tile.
 */
const bankBuilding =
  path('M60 33l28 15H32z', white) + line('M41 56v18M54 56v18M66 56v18M79 56v18M34 84h52', white, 6);

const card = (colour: string) =>
  tile(colour, box(14, 38, 24, 18, 4, '#fbd92b') + line('M17 80h18M46 80h18M75 80h28', white, 7));

const methodImages: Record<PaymentMethod, string> = {
  APPLE_PAY: tile(
    '#333333',
    line('M39 34h18a5 5 0 0 1 5 5v42a5 5 0 0 1-5 5H39a5 5 0 0 1-5-5V39a5 5 0 0 1 5-5z', white, 5) +
      line('M74 50a16 16 0 0 1 0 20M85 43a28 28 0 0 1 0 34', white, 5),
  ),
  CARD: card('#3d589d'),
  DIRECT_DEBIT: tile('#04829A', line('M76 43a22 22 0 1 0 0 34M34 55h30M34 66h27', white, 6)),
  IDEAL: tile('#CC3C8A', bankBuilding),
  MAESTRO: card('#1977D5'),
  PAYMENT_LINK: tile(
    '#7864DA',
    line('M52 46h-9a14 14 0 0 0 0 28h9M68 46h9a14 14 0 0 1 0 28h-9M47 60h26', white, 6),
  ),
  PAYPAL: tile(
    '#2378C8',
    box(30, 39, 58, 42, 8, white) + box(68, 52, 26, 16, 6, '#fbd92b') + ball(77, 60, 3, '#3d589d'),
  ),
  SOFORT: tile('#CE4A00', line('M32 60h54M68 42l18 18l-18 18', white, 7)),
};

/**
 * APPLE_PAY becomes "payment-apple_pay". The prefixes keep methods and banks apart in the one
 * collection.
 */
export const methodImageId = (method: PaymentMethod) => `payment-${method.toLowerCase()}`;
export const bankImageId = (brand: string) => `bank-${brand.toLowerCase()}`;

export const images = Object.fromEntries([
  ...Object.entries(methodImages).map(([method, image]) => [
    methodImageId(method as PaymentMethod),
    image,
  ]),
  ...Object.entries(banks).map(([brand, { colour }]) => [
    bankImageId(brand),
    tile(colour, bankBuilding),
  ]),
]);
