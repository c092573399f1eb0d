import { useEffect, useRef } from 'react';
import { runRoot } from './runRoot';

interface RootViewProps {
  name: string;
  properties: Record<string, unknown>;
}

/** Draws a registered root. It is mounted anew only when it gets other launch properties. */
export const RootView = ({ name, properties }: RootViewProps) => {
  const place = useRef<HTMLDivElement>(null);
  const launch = JSON.stringify(properties);

  useEffect(() => {
    if (place.current) return runRoot(name, JSON.parse(launch), place.current);
  }, [name, launch]);

  return <div ref={place} data-testid={name} style={{ height: '100%' }} />;
};
