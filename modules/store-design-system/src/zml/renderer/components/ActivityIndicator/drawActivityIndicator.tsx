/*
 * Draws the platform's own spinner from four fields, which pass through without conversion or
 * defaults.
 */
import { ActivityIndicator } from 'react-native';
import type { DrawComponent } from '../../Drawing';

export const drawActivityIndicator: DrawComponent<'ACTIVITY_INDICATOR'> = (model) => (
  <ActivityIndicator
    accessibilityLabel={model.accessibilityLabel}
    color={model.color}
    size={model.size}
    testID={model.testID}
  />
);
