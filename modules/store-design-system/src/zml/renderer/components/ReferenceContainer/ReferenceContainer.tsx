import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { useReferencesContext } from '../../../context';

/** Hands its view to the place that shows the document, which measures it. */
export const ReferenceContainer = ({
  children,
  referenceId,
}: PropsWithChildren<{ referenceId?: string }>) => (
  // Phones merge plain views into their parents, and what is merged cannot be measured.
  <View collapsable={false} ref={useReferencesContext(referenceId)}>
    {children}
  </View>
);
