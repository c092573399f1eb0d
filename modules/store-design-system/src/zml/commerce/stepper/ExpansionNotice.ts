import { useEffect, useRef } from 'react';

interface Props {
  count: number;
  onExpand?: () => void;
  onCollapse?: () => void;
}

/** Draws nothing; only steppers whose owner wants to know have one. */
export const ExpansionNotice = ({ count, onCollapse, onExpand }: Props) => {
  const lastCount = useRef(count);
  useEffect(() => {
    if (lastCount.current === 0 && count > 0) onExpand?.();
    if (lastCount.current > 0 && count === 0) onCollapse?.();
    lastCount.current = count;
  }, [count, onCollapse, onExpand]);
  return null;
};
