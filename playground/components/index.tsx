/*
 * Starts the component playground in the browser and picks what to show from the URL's query. The
 * code at the bottom sets up fonts, session and locale and then mounts the app, which renders
 * either the list of families or the chosen one inside the providers.
 */
import { loadInter } from 'lumtor-host/fonts';
import { Locale, LocaleManager, SessionManager } from 'lumtor-store-core';
import {
  AccessibilitySettingsContext,
  Body2,
  Color,
  Header2,
  keyboardScrollRef,
  RootView,
  Subtitle1,
  Theme,
} from 'lumtor-store-design-system';
import { Suspense } from 'react';
import { AppRegistry, Linking, ScrollView, StyleSheet } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { families } from './families';

/**
 * "?components" lists the families, "?components=buttons" shows one. "&reader" simulates a screen
 * reader. "&locale=fr" sets the language; the default is German, whose texts are the longest.
 */
const params = new URLSearchParams(window.location.search);

/**
 * `Object.hasOwn` rejects inherited names: with `in`, "?components=constructor" would pass and
 * yield something that is no page.
 */
const isFamily = (name: string | null): name is keyof typeof families =>
  name !== null && Object.hasOwn(families, name);

const FamilyList = () => (
  <>
    <Header2 style={styles.title}>{'Components'}</Header2>
    {Object.keys(families).map((name) => (
      <Subtitle1
        accessibilityRole="link"
        key={name}
        onPress={() => Linking.openURL(`?components=${name}`)}
        style={styles.link}
      >
        {name}
      </Subtitle1>
    ))}
  </>
);

/**
 * Missing and unknown names both end at the list. A family is loaded lazily, so it has to render
 * inside `Suspense`; the heading sits there too and appears together with the page.
 */
const Page = () => {
  const name = params.get('components');
  if (!isFamily(name)) return <FamilyList />;
  const Family = families[name];
  return (
    <Suspense fallback={<Body2>{'…'}</Body2>}>
      <Header2 style={styles.title}>{name}</Header2>
      <Family />
    </Suspense>
  );
};

/**
 * `has` tests for presence alone, so "&reader=false" also turns the simulated reader on.
 */
const ComponentPage = () => (
  <SafeAreaProvider>
    <RootView style={styles.page}>
      <Theme>
        <AccessibilitySettingsContext value={{ isScreenReaderEnabled: params.has('reader') }}>
          <ScrollView contentContainerStyle={styles.content} ref={keyboardScrollRef}>
            <Page />
          </ScrollView>
        </AccessibilitySettingsContext>
      </Theme>
    </RootView>
  </SafeAreaProvider>
);

const styles = StyleSheet.create({
  content: { padding: 16 },
  link: { color: Color.Green1, paddingVertical: 12 },
  page: { backgroundColor: Color.White, flex: 1 },
  title: { marginBottom: 16 },
});

// Session and locale are set before the app runs, so the first render already finds them. Family
// modules are imported lazily, so their top-level code also runs later than this.
loadInter();
// Under `npm start` the service, which has the images, runs on another port.
SessionManager.getInstance().setNetworkSession({
  baseUrl: process.env.EXPO_PUBLIC_SERVICE_URL ?? window.location.origin,
});
// The match is exact, including case; anything else falls back to German.
LocaleManager.getInstance().setLocale(
  Object.values(Locale).find((locale) => locale === params.get('locale')) ?? Locale.de_DE,
);
// The key must be the same in both calls, or the app to run isn't found.
AppRegistry.registerComponent('components', () => ComponentPage);
AppRegistry.runApplication('components', { rootTag: document.getElementById('root') });
