export type Sign = 'minus' | 'plus';

export interface QuantitySpeech {
  buttonLabel: (sign: Sign) => string | undefined;
  /** After a press that changed it. */
  announceQuantity: (quantity: number) => void;
}

/** On phones the tile speaks for its stepper. */
export const quantitySpeech: QuantitySpeech = {
  buttonLabel: () => undefined,
  announceQuantity: () => {},
};
