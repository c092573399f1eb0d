import { type RenderResult, render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** `AppRegistry` has no getter for a component; its instrumentation hook is the only way to one. */
const getRegisteredComponent = (name: string): ComponentType<object> => {
  if (!AppRegistry.getAppKeys().includes(name)) {
    throw new Error(`No root is registered as "${name}". Import the mini-app's index first.`);
  }
  const abort = new Error('Keeps React Native from rendering the root itself');
  let component: ComponentType<object> | undefined;
  AppRegistry.setComponentProviderInstrumentationHook((provider) => {
    component = provider();
    throw abort;
  });
  try {
    AppRegistry.getRunnable(name)?.({ initialProps: {}, rootTag: 1 } as never);
  } catch (error) {
    if (error !== abort) throw error;
  } finally {
    AppRegistry.setComponentProviderInstrumentationHook((provider) => provider());
  }
  if (!component) throw new Error(`"${name}" is not registered with a component`);
  return component;
};

interface MountedRoot extends RenderResult {
  /** Replaces the launch properties, as a host can on a mounted root. */
  setLaunchProperties(properties: object): void;
}

/** Renders a registered root as the host would. Query it through Testing Library's `screen`. */
export const mountRoot = (name: string, launchProperties: object = {}): MountedRoot => {
  const Root = getRegisteredComponent(name);
  const result = render(<Root {...launchProperties} />);
  return {
    ...result,
    setLaunchProperties: (properties) => result.rerender(<Root {...properties} />),
  };
};
