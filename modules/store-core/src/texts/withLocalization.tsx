/*
 * Wraps a component so that it receives the result of useLocalization as props, which suits class
 * components, as they cannot call hooks.
 */
import type { ComponentType } from 'react';
import { type LocalizationProps, useLocalization } from './useLocalization';

export const withLocalization = <Props extends object>(
  View: ComponentType<Props & LocalizationProps>,
): ComponentType<Omit<Props, keyof LocalizationProps>> => {
  // Spreading the hook's result last keeps a caller from overriding it.
  const Localized = (props: Omit<Props, keyof LocalizationProps>) => (
    <View {...(props as Props)} {...useLocalization()} />
  );
  Localized.displayName = `withLocalization(${View.displayName ?? View.name})`;
  return Localized;
};
