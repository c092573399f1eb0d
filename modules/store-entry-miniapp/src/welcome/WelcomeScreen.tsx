/*
 * Draws the landing screen: a country button at the top, a looping animation above a greeting, and
 * the login and register buttons side by side in the footer. It keeps no state of its own: the
 * country comes in as a prop, and each press goes out through a callback.
 */
import { type Country, useLocalization } from 'lumtor-store-core';
import {
  FilledButton,
  OutlinedButton,
  RichText,
  ScreenContentContainer,
  TextType,
  VectorAnimation,
} from 'lumtor-store-design-system';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { resolveAsset } from '../assets/AppAssets';
import { withSafeArea } from '../components/withSafeArea';
import { CountryButton } from '../country/CountryButton';

interface Props {
  country: Country;
  onChangeCountryPress: () => void;
  /**
   * This callback and the next are wrapped at the button, so they get no press event as an
   * argument.
   */
  onLoginButtonPress: () => void;
  onRegisterButtonPress: () => void;
}

export const WelcomeScreen = withSafeArea(
  ({ country, onChangeCountryPress, onLoginButtonPress, onRegisterButtonPress }: Props) => {
    const { l10n } = useLocalization();
    // On the narrowest phones, half the width is too little for the longer title.
    const buttonStyle = useWindowDimensions().width < 360 ? styles.fitted : styles.half;

    // The main content cannot scroll, so everything has to fit. On a low window the animation
    // gives way, since `flexShrink` lets it drop below its height of 315.
    return (
      <ScreenContentContainer
        footerContent={
          <View style={styles.buttons}>
            <View style={buttonStyle}>
              <OutlinedButton
                accessibilityHint={l10n('Entry.Landing.LoginButton.Title.ACCESSIBILITY.HINT')}
                onPress={() => onLoginButtonPress()}
                paddingHorizontal={4}
                testID="Entry.Landing.LoginButton"
                title={l10n('Entry.Landing.LoginButton.Title.COPY')}
              />
            </View>
            <View style={buttonStyle}>
              <FilledButton
                accessibilityHint={l10n('Entry.Landing.RegisterButton.Title.ACCESSIBILITY.HINT')}
                onPress={() => onRegisterButtonPress()}
                paddingHorizontal={4}
                testID="Entry.Landing.RegisterButton"
                title={l10n('Entry.Landing.RegisterButton.Title.COPY')}
              />
            </View>
          </View>
        }
        isMainContentScrollDisabled
        mainContent={
          <>
            <View style={styles.country}>
              <CountryButton country={country} onPress={onChangeCountryPress} />
            </View>
            <View style={styles.greeting}>
              <VectorAnimation loop source={resolveAsset('welcome')} style={styles.animation} />
              <View accessibilityRole="header" accessible style={styles.title}>
                <RichText
                  markdown={l10n('Entry.Landing.WelcomeLabel.Title.COPY')}
                  textAlignment="CENTER"
                  textType={TextType.Header2}
                />
              </View>
            </View>
          </>
        }
        paddingHorizontal={0}
      />
    );
  },
);

/**
 * `half` starts from a width of zero, so both buttons end up equally wide: in a footer of 360, the
 * padding of 32 and the gap of 8 leave 320, or 160 each. `fitted` starts from the width of the
 * title and shares out only what is left, so the longer title gets more.
 */
const styles = StyleSheet.create({
  animation: { flexShrink: 1, height: 315 },
  buttons: { flexDirection: 'row', gap: 8, paddingHorizontal: 16 },
  country: { alignItems: 'flex-end', paddingHorizontal: 8 },
  fitted: { flexGrow: 1 },
  greeting: { flex: 1, gap: 24, justifyContent: 'center', paddingBottom: 24 },
  half: { flex: 1 },
  title: { paddingHorizontal: 16 },
});
