import { type CardBrand, cardFields, getCardBrand } from './cardFields';
import { VaultFieldType } from './VaultFieldType';

/** All that the app may know about a field. Every edit creates a new object. */
export interface VaultFieldState {
  hasFocus: boolean;
  isEmpty: boolean;
  /** Filled when the form is validated; cleared by an edit. */
  validationErrors: readonly ('EMPTY' | 'INVALID')[];
  /** Only for the card number. */
  brand?: CardBrand;
}

interface Field {
  name: string;
  text: string;
  state: VaultFieldState;
}

/** Holds the values of one form's mounted fields. Never export it from this folder. */
export class VaultSession {
  // Private fields, so that logging or serialising a session reveals nothing.
  readonly #fields = new Map<VaultFieldType, Field>();
  readonly #listeners = new Set<() => void>();

  readonly subscribe = (listener: () => void): (() => void) => {
    this.#listeners.add(listener);
    return () => this.#listeners.delete(listener);
  };

  /** Returns the unregister function, which wipes the value. */
  register(type: VaultFieldType, name: string): () => void {
    const state = { hasFocus: false, isEmpty: true, validationErrors: [] };
    this.#fields.set(type, { name, state, text: '' });
    this.#notify();
    return () => {
      this.#fields.delete(type);
      this.#notify();
    };
  }

  getState(type: VaultFieldType): VaultFieldState | undefined {
    return this.#fields.get(type)?.state;
  }

  getText(type: VaultFieldType): string {
    return this.#fields.get(type)?.text ?? '';
  }

  edit(type: VaultFieldType, typed: string): void {
    const field = this.#fields.get(type);
    const text = cardFields[type].format(typed, field?.text);
    if (!field || field.text === text) return;
    field.text = text;
    const brand = type === VaultFieldType.CardNumber ? getCardBrand(text) : undefined;
    this.#update(type, { brand, isEmpty: text === '', validationErrors: [] });
  }

  setFocus(type: VaultFieldType, hasFocus: boolean): void {
    this.#update(type, { hasFocus });
  }

  /** True when every field is valid. */
  validate(): boolean {
    const types = [...this.#fields.keys()];
    for (const type of types) this.#update(type, { validationErrors: this.#check(type) });
    return types.every((type) => this.#check(type).length === 0);
  }

  /** By field name. */
  getValues(): Record<string, string> {
    return Object.fromEntries(
      [...this.#fields].map(([type, { name, text }]) => [name, cardFields[type].toSubmitted(text)]),
    );
  }

  #check(type: VaultFieldType): VaultFieldState['validationErrors'] {
    const text = this.getText(type);
    if (text === '') return ['EMPTY'];
    const cardNumber = this.getText(VaultFieldType.CardNumber);
    return cardFields[type].isValid(text, cardNumber) ? [] : ['INVALID'];
  }

  #update(type: VaultFieldType, change: Partial<VaultFieldState>) {
    const field = this.#fields.get(type);
    if (!field) return;
    field.state = { ...field.state, ...change };
    this.#notify();
  }

  #notify() {
    for (const listener of this.#listeners) listener();
  }
}
