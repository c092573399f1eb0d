/*
 * Runs a real two-screen stack inside a fixed-height frame to show header titles, the back button
 * and screen reporting. A press on a day navigates to the note screen with that day as its
 * parameter, and the note screen builds its title from it. Each screen hands its `setOptions` to
 * the title hook, which is how the title reaches the navigator's header. Names passed to
 * `trackScreen` are collected in the page's state and listed below the frame.
 */
import { createNavigationContainerRef } from '@react-navigation/native';
import { createStackNavigator, type StackScreenProps } from '@react-navigation/stack';
import {
  NavigatorContainer,
  NavigatorKeyboardAvoiding,
  useHeaderTitle,
} from 'lumtor-store-app-kit';
import {
  BackButton,
  Body2,
  FilledButton,
  Header1,
  ListItem,
  ScreenContentContainer,
  Stack,
  Subtitle1,
  TextInput,
} from 'lumtor-store-design-system';
import { useState } from 'react';
import { ScreenFrame } from './ScreenFrame';
import { State } from './State';

/**
 * Types the navigator, the ref and both screens at once: navigating to `Note` without a `day`
 * fails to compile, while `Deliveries` takes no parameters.
 */
type Routes = { Deliveries: undefined; Note: { day: string } };

const { Navigator, Screen } = createStackNavigator<Routes>();
/**
 * Created once at module level, because the container that fills it and the header button that
 * calls it must share the same object across renders.
 */
const navigationRef = createNavigationContainerRef<Routes>();

const days = ['Montag', 'Dienstag', 'Mittwoch', 'Donnerstag', 'Freitag', 'Samstag', 'Sonntag'];

const DeliveriesScreen = ({ navigation }: StackScreenProps<Routes, 'Deliveries'>) => {
  // The returned offset has to go to the scroll container below, since it is what links the hook
  // to the scrolling of the large title.
  const { scrollOffset, title } = useHeaderTitle({
    title: 'Deine Lieferungen',
    onNavigationSetOptionsRequest: navigation.setOptions,
  });
  return (
    <ScreenContentContainer
      mainContent={
        <>
          <Header1>{title}</Header1>
          {days.map((day) => (
            <ListItem key={day} onPress={() => navigation.navigate('Note', { day })}>
              <Subtitle1>{day}</Subtitle1>
              <Body2>18:10 – 19:10</Body2>
            </ListItem>
          ))}
        </>
      }
      scrollOffset={scrollOffset}
    />
  );
};

const NoteScreen = ({ navigation, route }: StackScreenProps<Routes, 'Note'>) => {
  const [note, setNote] = useState('');
  // With `isAnimated` off, the return value is not needed: this screen has no large title and
  // passes no scroll offset on.
  useHeaderTitle({
    title: `Notiz für die Lieferung am ${route.params.day}`,
    isAnimated: false,
    onNavigationSetOptionsRequest: navigation.setOptions,
  });
  return (
    <NavigatorKeyboardAvoiding disableWithReducedMotion>
      <ScreenContentContainer
        footerContent={<FilledButton onPress={navigation.goBack} title="Speichern" />}
        isFooterContentSticky
        mainContent={
          <Stack alignment="FILL" paddingVertical={16}>
            <TextInput label="Hinweis für den Boten" onChangeText={setNote} value={note} />
          </Stack>
        }
      />
    </NavigatorKeyboardAvoiding>
  );
};

export default () => {
  const [reported, setReported] = useState<string[]>([]);
  // Appends to the previous list rather than replacing it, so order and repeats stay visible:
  // reports of `deliveries`, `delivery_note` and `deliveries` again read as three entries.
  const trackScreen = (name: string) => setReported((before) => [...before, name]);
  return (
    <>
      <State name="Two screens, and a title that appears as the large one scrolls away">
        <ScreenFrame height={420}>
          <NavigatorContainer
            analyticsHelper={{ trackScreen }}
            analyticsScreenNameList={{ Deliveries: 'deliveries', Note: 'delivery_note' }}
            navigationRef={navigationRef}
          >
            <Navigator
              screenOptions={{
                // On the first screen `canGoBack` is falsy and no button is drawn. The press goes
                // through the container's ref, because these options are shared by both screens
                // and use no single screen's `navigation`.
                headerLeft: ({ canGoBack }) =>
                  canGoBack && <BackButton onPress={navigationRef.goBack} />,
                headerShadowVisible: false,
              }}
            >
              <Screen component={DeliveriesScreen} name="Deliveries" />
              <Screen component={NoteScreen} name="Note" />
            </Navigator>
          </NavigatorContainer>
        </ScreenFrame>
      </State>
      <State name="Reported screens">
        <Body2>{reported.join(', ')}</Body2>
      </State>
    </>
  );
};
