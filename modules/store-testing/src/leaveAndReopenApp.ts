import { act } from '@testing-library/react-native';
import { AppState } from 'react-native';

/** Sends the app to the background and back, for all listeners that were ever added. */
export const leaveAndReopenApp = () => {
  for (const status of ['background', 'active'] as const) {
    act(() => {
      for (const [event, listener] of jest.mocked(AppState.addEventListener).mock.calls) {
        if (event === 'change') listener(status);
      }
    });
  }
};
