import { LocaleManager } from '../locale';
import type { TextKey } from './lookUpText';
import { lookUpText } from './lookUpText';

/** Translates a key in the current locale. The arguments replace "%1$s" to "%4$s". */
export type Translate = (key: TextKey | undefined, ...args: string[]) => string;

export class TranslationProviderImpl {
  private static instance?: TranslationProviderImpl;

  static getInstance(): TranslationProviderImpl {
    TranslationProviderImpl.instance ??= new TranslationProviderImpl();
    return TranslationProviderImpl.instance;
  }

  /** An arrow function, because callers destructure it. */
  readonly translate: Translate = (key, ...args) =>
    lookUpText(LocaleManager.getInstance().getLocale(), key, args);
}
