import { NavigationContainer } from '@react-navigation/native';
import { type Action, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ToastProvider } from 'lumtor-store-design-system';
import { Pressable, Text } from 'react-native';
import { connect, Provider } from 'react-redux';
import { filter, of, Subject } from 'rxjs';
import { createAppStack } from '../navigation';
import { createAppStore, type Epic } from '../store';
import {
  type AsyncState,
  failure,
  idle,
  isError,
  loading,
  mapResult,
  submitMap,
  success,
  useSubmit,
} from '.';

const initialState: { state: AsyncState } = { state: idle() };

const nameSlice = createSlice({
  name: 'name',
  initialState,
  reducers: {
    save: (_state, _action: PayloadAction<string>) => ({ state: loading() }),
    saveSuccess: () => ({ state: success() }),
    saveFailure: () => ({ state: failure({ message: 'Refused' }) }),
  },
});

const userSlice = createSlice({
  name: 'user',
  initialState: '',
  reducers: { setName: (_state, { payload }: PayloadAction<string>) => payload },
});

const { save, saveFailure, saveSuccess } = nameSlice.actions;

interface FormProps extends ReturnType<typeof nameSlice.reducer> {
  next: string;
  onSaved: () => void;
  save: (name: string) => void;
}

const Form = ({ next, onSaved, ...props }: FormProps) => {
  const [state, submit] = useSubmit(props.state, props.save, { onSuccess: onSaved });
  return (
    <>
      <Pressable onPress={() => submit(next)} testID="save" />
      <Text>{isError(state) ? state.message : state.type}</Text>
    </>
  );
};

const FormContainer = connect(({ name }: { name: typeof initialState }) => name, { save })(Form);

const Stack = createAppStack<{ menu: undefined; form: undefined; later: undefined }>();

/** A form above a menu, and requests that the test answers, in any order. */
const setUp = () => {
  const requests: Subject<string>[] = [];
  const onSaved = jest.fn();
  const epic: Epic = (action$) =>
    action$.pipe(
      filter(save.match),
      submitMap(nameSlice, () => {
        const request$ = new Subject<string>();
        requests.push(request$);
        return request$.pipe(
          mapResult(
            (name) => [userSlice.actions.setName(name), saveSuccess()],
            () => saveFailure(),
          ),
        );
      }),
    );
  const store = createAppStore({
    reducer: (state: { name?: typeof initialState; user?: string } = {}, action) => ({
      name: nameSlice.reducer(state.name, action),
      user: userSlice.reducer(state.user, action),
    }),
    epic,
    dependencies: {},
  });
  let navigation: { navigate(route: string): void; goBack(): void };
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ animation: 'none' }}>
          <Stack.Screen name="menu">
            {(props) => {
              navigation = props.navigation;
              return null;
            }}
          </Stack.Screen>
          <Stack.Screen name="form">
            {() => <FormContainer next={`name ${requests.length}`} onSaved={onSaved} />}
          </Stack.Screen>
          <Stack.Screen name="later">{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  const steps = {
    open: () => act(() => navigation.navigate('form')),
    cover: () => act(() => navigation.navigate('later')),
    back: () => act(() => navigation.goBack()),
    save: () => fireEvent.press(screen.getByTestId('save')),
    accept: (request: number) =>
      act(() => {
        requests[request]?.next(`name ${request}`);
        requests[request]?.complete();
      }),
    refuse: (request: number) => act(() => requests[request]?.error('refused')),
  };
  return { onSaved, requests, steps, store };
};

type Steps = ReturnType<typeof setUp>['steps'];

test.each<[string, (form: Steps) => void, { sent: number; closed: number; shows: string }]>([
  [
    'closes once',
    (form) => {
      form.save();
      form.accept(0);
    },
    { sent: 1, closed: 1, shows: 'Success' },
  ],
  [
    'sends nothing more while it saves and after it is done',
    (form) => {
      form.save();
      form.save();
      form.accept(0);
      form.save();
    },
    { sent: 1, closed: 1, shows: 'Success' },
  ],
  [
    'sends once when it is pressed twice in one frame',
    (form) =>
      act(() => {
        form.save();
        form.save();
      }),
    { sent: 1, closed: 0, shows: 'Loading' },
  ],
  [
    'can be sent again after a refusal',
    (form) => {
      form.save();
      form.refuse(0);
      form.save();
    },
    { sent: 2, closed: 0, shows: 'Loading' },
  ],
  [
    'can be sent again after coming back from the next screen',
    (form) => {
      form.save();
      form.accept(0);
      form.cover();
      form.back();
      form.save();
    },
    { sent: 2, closed: 1, shows: 'Loading' },
  ],
  [
    'stays open if another screen is on top',
    (form) => {
      form.save();
      form.cover();
      form.accept(0);
      form.back();
    },
    { sent: 1, closed: 0, shows: 'Default' },
  ],
  [
    'stays open when the previous visit is saved',
    (form) => {
      form.save();
      form.back();
      form.open();
      form.accept(0);
    },
    { sent: 1, closed: 0, shows: 'Default' },
  ],
  [
    'shows no refusal of the previous visit',
    (form) => {
      form.save();
      form.back();
      form.refuse(0);
      form.open();
    },
    { sent: 1, closed: 0, shows: 'Default' },
  ],
  [
    'waits for its own response while the previous visit is still saving',
    (form) => {
      form.save();
      form.back();
      form.open();
      form.save();
      form.accept(0);
    },
    { sent: 2, closed: 0, shows: 'Loading' },
  ],
  [
    'keeps its outcome when the previous visit is refused later',
    (form) => {
      form.save();
      form.back();
      form.open();
      form.save();
      form.accept(1);
      form.refuse(0);
    },
    { sent: 2, closed: 1, shows: 'Success' },
  ],
])('a form %s', (_, use, { closed, sent, shows }) => {
  const { onSaved, requests, steps } = setUp();
  steps.open();
  use(steps);
  expect(requests).toHaveLength(sent);
  expect(onSaved).toHaveBeenCalledTimes(closed);
  expect(screen.getByText(shows)).toBeOnTheScreen();
});

test('a new attempt hides the toast of the previous one', () => {
  const toasts = ToastProvider.getInstance();
  const unregister = toasts.registerHost({});
  const { steps } = setUp();
  steps.open();
  steps.save();
  steps.refuse(0);
  toasts.show('Refused');
  steps.save();
  expect(toasts.portal.content?.isLeaving).toBe(true);
  toasts.hide(false);
  unregister();
});

test('with `left$`, a refusal after leaving does not reach the slice', () => {
  const left$ = new Subject<void>();
  const response$ = new Subject<Action>();
  const actions: Action[] = [];
  of(save('name'))
    .pipe(submitMap(nameSlice, () => response$, left$))
    .subscribe((action) => actions.push(action));
  left$.next();
  response$.next(saveFailure());
  response$.next(userSlice.actions.setName('name'));
  expect(actions).toEqual([userSlice.actions.setName('name')]);
});

test('of two equal submissions, only the later one decides what the form shows', () => {
  const responses: Subject<Action>[] = [];
  const actions: Action[] = [];
  const send = () => {
    const response$ = new Subject<Action>();
    responses.push(response$);
    return response$;
  };
  of('name', 'name')
    .pipe(submitMap(nameSlice, send))
    .subscribe((action) => actions.push(action));
  responses[0]?.next(saveFailure());
  responses[1]?.next(saveSuccess());
  expect(actions).toEqual([saveSuccess()]);
});

test('what an earlier visit saved still reaches the store', () => {
  const { steps, store } = setUp();
  steps.open();
  steps.save();
  steps.back();
  steps.open();
  steps.save();
  steps.accept(0);
  steps.refuse(1);
  expect(store.getState().user).toBe('name 0');
  expect(screen.getByText('Refused')).toBeOnTheScreen();
});
