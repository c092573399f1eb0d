import { isError, type NumericAsyncState, UnloadedView } from 'lumtor-store-app-kit';
import type { User } from 'lumtor-store-core';
import { useLatestCallback } from 'lumtor-store-design-system';
import { useLayoutEffect } from 'react';
import { connect } from 'react-redux';
import type { RootState } from '../store';
import { sharedSlice } from './sharedSlice';

interface MissingUserProps {
  retrieveUser: () => void;
  user: NumericAsyncState<User>;
}

const MissingUser = ({ retrieveUser, user }: MissingUserProps) => {
  const retryOnMount = useLatestCallback(() => {
    if (isError(user)) retrieveUser();
  });
  useLayoutEffect(retryOnMount, [retryOnMount]);

  return <UnloadedView onRetry={retrieveUser} state={user} />;
};

/** Replaces a form until the user has loaded. Opening the form tries again after a failure. */
export const MissingUserView = connect(({ shared: { user } }: RootState) => ({ user }), {
  retrieveUser: sharedSlice.actions.retrieveUser,
})(MissingUser);
