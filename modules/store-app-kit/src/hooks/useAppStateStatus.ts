import { useEffect, useState } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

/** The current `AppState`. Assumes that the app is active at mount. */
export const useAppStateStatus = (): AppStateStatus => {
  const [status, setStatus] = useState<AppStateStatus>('active');
  useEffect(() => {
    const subscription = AppState.addEventListener('change', setStatus);
    return () => subscription.remove();
  }, []);
  return status;
};
