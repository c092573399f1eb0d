/*
 * Runs a small two-screen app inside `AppProvider` and follows one customer flow through it. A
 * press on the list opens the second screen, whose button changes the store, shows a toast and
 * goes back. The list then renders the new state, and the test service receives one event per
 * screen shown.
 */
import { createNavigationContainerRef } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { configureStore, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { FilledButton, ToastProvider } from 'lumtor-store-design-system';
import { reportedEvents, sendEventsFromNode, startTestService } from 'lumtor-store-testing';
import { useDispatch, useSelector } from 'react-redux';
import { AnalyticsHelper } from '../analytics';
import { NavigatorContainer } from '../navigation';
import { AppProvider } from '.';

type Routes = { Notes: undefined; Write: undefined };

const notes = createSlice({
  name: 'notes',
  initialState: ['Brot'],
  reducers: { add: (state, { payload }: PayloadAction<string>) => [...state, payload] },
});
const store = configureStore({ reducer: { notes: notes.reducer } });
type State = ReturnType<typeof store.getState>;

/**
 * Shared by the container and both screens, which navigate through it instead of through a
 * navigation prop.
 */
const navigationRef = createNavigationContainerRef<Routes>();
const { Navigator, Screen } = createStackNavigator<Routes>();

const NotesScreen = () => {
  // Joins the notes into one title, so the test can find the button as "Brot" before and as "Brot,
  // Milch" after the dispatch.
  const title = useSelector((state: State) => state.notes.join(', '));
  return <FilledButton onPress={() => navigationRef.navigate('Write')} title={title} />;
};

const WriteScreen = () => {
  const dispatch = useDispatch();
  const save = () => {
    dispatch(notes.actions.add('Milch'));
    ToastProvider.getInstance().show('Gespeichert');
    navigationRef.goBack();
  };
  return <FilledButton onPress={save} title="Milch notieren" />;
};

/**
 * `AppProvider` renders no toasts of its own, so the app adds a `ToastProvider` for them.
 */
const App = () => (
  <AppProvider store={store}>
    <ToastProvider />
    <NavigatorContainer
      analyticsHelper={AnalyticsHelper.getInstance()}
      analyticsScreenNameList={{ Notes: 'notes', Write: 'write_note' }}
      navigationRef={navigationRef}
    >
      <Navigator>
        <Screen component={NotesScreen} name="Notes" />
        <Screen component={WriteScreen} name="Write" />
      </Navigator>
    </NavigatorContainer>
  </AppProvider>
);

it('provides what a mini-app needs for its store, navigation, toasts and analytics', async () => {
  sendEventsFromNode();
  const service = await startTestService();
  render(<App />);
  fireEvent.press(screen.getByText('Brot'));
  fireEvent.press(screen.getByText('Milch notieren'));
  expect(screen.getByText('Brot, Milch')).toBeTruthy();
  expect(screen.getByText('Gespeichert')).toBeTruthy();

  // Events arrive at the service asynchronously. The third one belongs to the return to the list,
  // which counts as a new view of that screen.
  await waitFor(() => expect(service.tracked()).toHaveLength(3));
  expect(reportedEvents(service).map(({ event }) => event)).toEqual([
    'notes',
    'write_note',
    'notes',
  ]);
  // The toast's state outlives the rendered tree, so it is cleared here, within `act` because
  // mounted components react to it.
  act(() => ToastProvider.getInstance().hide(false));
  await service.close();
});
