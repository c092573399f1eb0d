import { useEffect, useRef } from 'react';
import { EmptyPage } from './EmptyPage';
import { isRegistered, runRoot } from './runRoot';

interface RootViewProps {
  name: string;
  properties: Record<string, unknown>;
}

/**
 * Draws a root, or says kindly that this build has none of that name. It is mounted anew only when
 * it gets other launch properties, and scrolls when it is longer than its place.
 */
export const RootView = ({ name, properties }: RootViewProps) => {
  const place = useRef<HTMLDivElement>(null);
  const launch = JSON.stringify(properties);

  useEffect(() => {
    if (place.current && isRegistered(name))
      return runRoot(name, JSON.parse(launch), place.current);
  }, [name, launch]);

  if (!isRegistered(name)) {
    return (
      <EmptyPage title="Not installed yet">
        This part of the app is a mini-app of its own. It opens here as soon as the build holds it.
      </EmptyPage>
    );
  }
  return <div ref={place} data-testid={name} style={{ height: '100%', overflow: 'auto' }} />;
};
