import { useEffect, useRef } from 'react';
import { runRoot } from '../appRegistry';
import type { Props } from '../navigation';

/** Mounts a registered root. It remounts when the props change in value, and scrolls on overflow. */
export const RootView = ({ name, props }: { name: string; props: Props }) => {
  const container = useRef<HTMLDivElement>(null);
  const json = JSON.stringify(props);

  useEffect(() => {
    if (container.current) return runRoot(name, JSON.parse(json), container.current);
  }, [name, json]);

  return <div ref={container} data-testid={name} style={{ height: '100%', overflow: 'auto' }} />;
};
