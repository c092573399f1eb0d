import {
  isError,
  isLoading,
  isSuccess,
  type NumericAsyncState,
  useSubmit,
} from 'lumtor-store-app-kit';
import type { LumtorNetworkError, User } from 'lumtor-store-core';
import { NameForm as SharedNameForm } from 'lumtor-store-profile';
import { MissingUserView } from '../shared/MissingUserView';
import type { Name } from './nameSlice';

interface NameFormProps extends Partial<Name> {
  submitNameState: NumericAsyncState<undefined, LumtorNetworkError>;
  onComponentWillUnmount: () => void;
  onSubmit: (name: Name) => void;
  onSubmitSuccess: () => void;
}

const NameForm = ({ submitNameState, ...props }: NameFormProps) => {
  const [state, submit] = useSubmit(submitNameState, props.onSubmit, {
    onSuccess: () => props.onSubmitSuccess(),
  });
  return (
    <SharedNameForm
      {...props}
      error={isError(state) ? state.data : undefined}
      isSubmitting={isLoading(state)}
      onSubmit={submit}
    />
  );
};

interface NameScreenProps extends Omit<NameFormProps, keyof Name> {
  userState: NumericAsyncState<User>;
}

export const NameScreen = ({ userState, ...props }: NameScreenProps) =>
  isSuccess(userState) ? (
    <NameForm {...props} firstname={userState.data.firstname} lastname={userState.data.lastname} />
  ) : (
    <MissingUserView />
  );
