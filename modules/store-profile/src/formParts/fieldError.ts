import { type FormInputError, type TextKey, TranslationProviderImpl } from 'lumtor-store-core';

type WithoutCopy<Key> = Key extends `${infer Name}.COPY` ? Name : never;

/** An error's test id is the key of its message without ".COPY". */
export const fieldError = (testID: WithoutCopy<TextKey>): FormInputError => ({
  message: TranslationProviderImpl.getInstance().translate(`${testID}.COPY`),
  testID,
});
