import { AppRegistry } from 'react-native';

/** The host's own views need a root too; the developer sees only those of the system. */
export const hostRoot = 'HostApplication';

export const registeredRoots = (): string[] =>
  AppRegistry.getAppKeys().filter((name) => name !== hostRoot);

export const isRegistered = (name: string): boolean => registeredRoots().includes(name);

/** Mounts a root in a container of its own; gives back what unmounts it. */
export const runRoot = (
  name: string,
  initialProps: Record<string, unknown>,
  parent: HTMLElement,
): (() => void) => {
  const rootTag = document.createElement('div');
  rootTag.style.cssText = 'display: flex; flex-direction: column; height: 100%; width: 100%';
  parent.append(rootTag);
  // In the browser it gives back React's root, of which the phone's types know nothing.
  const run: (name: string, parameters: object) => unknown = AppRegistry.runApplication;
  const root = run(name, { initialProps, rootTag }) as { unmount(): void };
  return () => {
    // React refuses to unmount one root while it draws another.
    setTimeout(() => {
      root.unmount();
      rootTag.remove();
    });
  };
};
