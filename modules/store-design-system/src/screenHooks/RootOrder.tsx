import {
  createContext,
  type PropsWithChildren,
  useContext,
  useLayoutEffect,
  useMemo,
  useState,
} from 'react';

interface Root {
  /** Higher for a root that appeared later. Undefined while the root is hidden. */
  position?: number;
  appear: () => void;
  disappear: () => void;
}

const noop = () => {};

/** Outside a root, as in tests of single components, everything counts as in front. */
const RootContext = createContext<Root>({ position: Infinity, appear: noop, disappear: noop });

/** The positions of the mounted roots that are not hidden. */
const positions = new Set<number>();
let lastPosition = 0;

/**
 * Orders the mounted roots by when they appeared, since a native host keeps some mounted that the
 * customer does not see: hidden tabs, and screens below others.
 */
export const RootOrderProvider = ({ children }: PropsWithChildren) => {
  const [position, setPosition] = useState<number | undefined>(() => ++lastPosition);
  useLayoutEffect(() => {
    if (position === undefined) return;
    positions.add(position);
    return () => void positions.delete(position);
  }, [position]);

  const root = useMemo(
    () => ({
      position,
      // A host may also send the event for a new root, and by then have opened another above it.
      appear: () => setPosition((current) => current ?? ++lastPosition),
      disappear: () => setPosition(undefined),
    }),
    [position],
  );
  return <RootContext value={root}>{children}</RootContext>;
};

export const useRootOrder = (): Root => useContext(RootContext);

/** Whether the root appeared last of those that are not hidden. */
export const isInFront = ({ position }: Root): boolean =>
  position !== undefined && position >= Math.max(...positions);
