import { useEffect, useState } from 'react';
import { AppState, type AppStateStatus } from 'react-native';

/** Whether the app is in front of the customer; a view is taken to appear while it is. */
export const useAppStateStatus = (): AppStateStatus => {
  const [status, setStatus] = useState<AppStateStatus>('active');
  useEffect(() => {
    const subscription = AppState.addEventListener('change', setStatus);
    return () => subscription.remove();
  }, []);
  return status;
};
