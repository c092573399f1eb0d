/*
 * Draws the right-pointing icon, 16 by 16, tinted with `color`.
 */
import { Icon } from '../layout';

export const Chevron = ({ color }: { color?: string }) => (
  <Icon iconKey="rightChevron" style={{ height: 16, tintColor: color, width: 16 }} />
);
