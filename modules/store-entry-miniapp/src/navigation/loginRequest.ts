import { useLatestCallback } from 'lumtor-store-design-system';
import { useEffect } from 'react';
import { Subject } from 'rxjs';

const loginRequest$ = new Subject<void>();

/** For epics. The coordinator of the open flow then navigates to the login. */
export const requestLogin = () => loginRequest$.next();

export const useLoginRequest = (onRequest: () => void): void => {
  const handleRequest = useLatestCallback(onRequest);
  useEffect(() => {
    const subscription = loginRequest$.subscribe(handleRequest);
    return () => subscription.unsubscribe();
  }, [handleRequest]);
};
