import { AppRegistry } from 'react-native';

/** The root of the host's own views. It is left out of `registeredRoots`. */
export const hostRoot = 'HostApplication';

export const registeredRoots = (): string[] =>
  AppRegistry.getAppKeys().filter((name) => name !== hostRoot);

/** Mounts a root in a new container. Returns the unmount function. */
export const runRoot = (
  name: string,
  initialProps: Record<string, unknown>,
  parent: HTMLElement,
): (() => void) => {
  const rootTag = document.createElement('div');
  rootTag.style.cssText = 'display: flex; flex-direction: column; height: 100%; width: 100%';
  parent.append(rootTag);
  // react-native-web returns the React root, but React Native's types say void.
  const run: (name: string, parameters: object) => unknown = AppRegistry.runApplication;
  const root = run(name, { initialProps, rootTag }) as { unmount(): void };
  return () => {
    // React cannot unmount a root synchronously while it renders another. A timer would be
    // too late: after a sign-out, the root would still refetch without a token.
    queueMicrotask(() => {
      root.unmount();
      rootTag.remove();
    });
  };
};
