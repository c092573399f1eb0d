import { act } from '@testing-library/react-native';
import { BackHandler } from 'react-native';

/**
 * Call it at the top of a suite. The returned function presses Android's back button, and returns
 * whether a screen consumed the press.
 */
export const setUpBackButton = () => {
  let handlers: (() => unknown)[] = [];
  beforeEach(() => {
    jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_name, listener) => {
      const handler = listener as () => unknown;
      handlers.unshift(handler);
      return {
        remove() {
          handlers = handlers.filter((other) => other !== handler);
        },
      };
    });
  });

  return () => {
    let isConsumed = false;
    act(() => {
      isConsumed = handlers.some((handler) => handler());
    });
    return isConsumed;
  };
};
