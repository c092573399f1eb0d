import {
  createContext,
  type PropsWithChildren,
  type RefObject,
  useLayoutEffect,
  useRef,
} from 'react';

/** Whether the nearest `ClosableContent` has been unmounted. */
export const IsClosedContext = createContext<RefObject<boolean>>({ current: false });

/**
 * What an accordion or a modal shows while it is open. Closing it unmounts the controls inside, but
 * they keep their state.
 */
export const ClosableContent = ({ children }: PropsWithChildren) => {
  const isClosed = useRef(false);
  useLayoutEffect(() => {
    isClosed.current = false;
    return () => {
      isClosed.current = true;
    };
  }, []);
  return <IsClosedContext value={isClosed}>{children}</IsClosedContext>;
};
