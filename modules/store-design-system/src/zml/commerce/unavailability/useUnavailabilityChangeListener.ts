import type { AvailabilityStatus } from 'lumtor-store-core';
import { compareStructural } from 'mobx';
import { useEffect, useRef } from 'react';

/**
 * Reports a product that becomes unavailable, or is so for another reason, while it is shown. The
 * key names the products: when it changes, the view has turned to others, and nothing happened.
 */
export const useUnavailabilityChangeListener = (
  isEnabled: boolean,
  status: AvailabilityStatus | undefined,
  key: string,
  onChange?: (status: AvailabilityStatus) => void,
): void => {
  const last = useRef({ key, status });
  useEffect(() => {
    const before = last.current;
    last.current = { key, status };
    if (!isEnabled || !status || key !== before.key) return;
    if (!compareStructural(status, before.status)) onChange?.(status);
  }, [isEnabled, key, onChange, status]);
};
