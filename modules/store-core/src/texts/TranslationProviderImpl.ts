import { LocaleManager } from '../locale';
import type { TextKey } from './lookUpText';
import { lookUpText } from './lookUpText';

/** Looks a text up in the current locale; the arguments fill "%1$s" to "%4$s". */
export type Translate = (key: TextKey | undefined, ...args: string[]) => string;

export class TranslationProviderImpl {
  private static instance?: TranslationProviderImpl;

  static getInstance(): TranslationProviderImpl {
    TranslationProviderImpl.instance ??= new TranslationProviderImpl();
    return TranslationProviderImpl.instance;
  }

  /** Callers also take it off the provider and call it alone. */
  readonly translate: Translate = (key, ...args) =>
    lookUpText(LocaleManager.getInstance().getLocale(), key, args);
}
