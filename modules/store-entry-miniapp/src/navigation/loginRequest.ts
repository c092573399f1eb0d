import { useLatestCallback } from 'lumtor-store-design-system';
import { useEffect } from 'react';
import { Subject } from 'rxjs';

const loginRequest$ = new Subject<void>();

/** Lets an epic send the customer to the login. The coordinator of the open flow knows the way. */
export const requestLogin = () => loginRequest$.next();

export const useLoginRequest = (onRequest: () => void): void => {
  const handleRequest = useLatestCallback(onRequest);
  useEffect(() => {
    const subscription = loginRequest$.subscribe(handleRequest);
    return () => subscription.unsubscribe();
  }, [handleRequest]);
};
