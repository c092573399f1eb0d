import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { useReferencesContext } from '../ZMLContext';

/** Attaches the ref with this id from `ZMLContext`, so that the screen can measure the view. */
export const ReferenceContainer = ({
  children,
  referenceId,
}: PropsWithChildren<{ referenceId?: string }>) => (
  // Prevent view flattening so that `measure` works.
  <View collapsable={false} ref={useReferencesContext(referenceId)}>
    {children}
  </View>
);
