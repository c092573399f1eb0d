/*
 * Introduces the waitlist with a tilted runner photo, an overlapping signature card, an
 * explanation and one button in a sticky footer. Mounting asks the container for the data, and
 * until that has loaded `UnloadedView` stands in for the content and offers the retry. The loaded
 * intro fills the cards and the city in the text, while the waves only decide the button's
 * wording. Window height selects one of two layouts, which the cards and the texts both follow.
 */
import { isSuccess, UnloadedView } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import {
  Body1,
  Card,
  Color,
  escapeMarkup,
  FilledButton,
  Image,
  imageSource,
  RichText,
  ScreenContentContainer,
  TextType,
} from 'lumtor-store-design-system';
import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Asset } from '../assets';
import { ScreenTitle } from '../components/ScreenTitle';
import type { WaitlistIntro } from '../waitlist/waitlist';
import type { WaitlistIntroductionState } from './waitlistIntroductionSlice';

interface WaitlistIntroductionScreenProps extends WaitlistIntroductionState {
  onComponentDidMount: () => void;
  onErrorRetryPress: () => void;
  onPress: () => void;
}

const constants = { negativeRotation: '-3deg', positiveRotation: '3deg' };
/**
 * The size requested for the photo in both layouts; the compact one only displays it smaller.
 */
const PHOTO_SIZE = { height: 280, width: 216 };
const SIGNATURE_SIZE = { height: 40, width: 160 };

/**
 * The `typeof PHOTO_SIZE` type takes any numeric height and width, so the signature size fits as
 * well.
 */
const waitlistImage = (id: string, size: typeof PHOTO_SIZE) =>
  imageSource({ source: { id }, pathComponent: 'waitlist', ...size });

/**
 * The numbers in a layout depend on each other. The runner card is the photo plus 24 each way: 280
 * + 24 = 304 and 216 + 24 = 240, or 234 by 186 when compact. The signature card starts above the
 * runner card's lower edge, at 280 against 40 + 304 = 344, so the two overlap. It is positioned
 * absolutely and takes up no space, so the top margin of `texts` has to leave room for the part
 * that hangs below.
 */
const layouts = {
  regular: StyleSheet.create({
    photo: PHOTO_SIZE,
    runnerCard: { height: 304, marginTop: 40, width: 240 },
    signatureCard: { right: 32, top: 280 },
    texts: { gap: 24, marginTop: 68 },
  }),
  compact: StyleSheet.create({
    photo: { height: 210, width: 162 },
    runnerCard: { height: 234, marginTop: 16, width: 186 },
    signatureCard: { right: 24, top: 196 },
    texts: { gap: 12, marginTop: 56 },
  }),
};

/** On a short phone the photo shrinks, so that the explanation is in view without scrolling. */
const useLayout = () => layouts[useWindowDimensions().height < 660 ? 'compact' : 'regular'];

/**
 * The placeholder covers two cases: no image id, and a photo that fails to load. The photo is
 * hidden from screen readers, but the signature card's text stays readable. Without a signature id
 * only that text is shown; the `!!` keeps an empty id from being rendered as a bare string inside
 * a `View`, which React Native rejects.
 */
const RunnerCards = ({ runnerImageId, runnerSignatureImageId }: WaitlistIntro) => {
  const layout = useLayout();
  const { l10n } = useLocalization();
  const placeholder = Asset('placeholderRunner');
  return (
    <>
      <View aria-hidden style={[styles.runnerCard, layout.runnerCard]}>
        <Card rotate={constants.negativeRotation}>
          <Image
            errorConfiguration={{ source: placeholder }}
            imageConfiguration={{
              resizeMode: 'contain',
              source: runnerImageId ? waitlistImage(runnerImageId, PHOTO_SIZE) : placeholder,
            }}
            style={[styles.photo, layout.photo]}
          />
        </Card>
      </View>
      <View style={[styles.signatureCard, layout.signatureCard]}>
        <Card rotate={constants.positiveRotation}>
          <View style={styles.signatureBody}>
            <Body1 style={styles.centered}>
              {l10n('Onboarding.WaitlistIntroduction.SignatureCard.Title.COPY')}
            </Body1>
            {!!runnerSignatureImageId && (
              <Image
                imageConfiguration={{
                  resizeMode: 'contain',
                  source: waitlistImage(runnerSignatureImageId, SIGNATURE_SIZE),
                }}
                style={SIGNATURE_SIZE}
              />
            )}
          </View>
        </Card>
      </View>
    </>
  );
};

/**
 * The hooks must stay above the early return, since React needs them to run in the same order
 * whether or not the data has loaded.
 */
export const WaitlistIntroductionScreen = ({
  onComponentDidMount,
  onErrorRetryPress,
  onPress,
  state,
}: WaitlistIntroductionScreenProps) => {
  const { l10n } = useLocalization();
  const layout = useLayout();
  // The arrow passes on the callback's return value, which React would take as a cleanup function,
  // so the callback must return nothing. It runs again if its identity changes.
  useEffect(() => onComponentDidMount(), [onComponentDidMount]);

  if (!isSuccess(state)) return <UnloadedView onRetry={onErrorRetryPress} state={state} />;

  const { intro, waves } = state.data;
  // Only the wording depends on the waves: one or more gives `ChooseWaitSoftenerButton`, an empty
  // list gives `NextButton`. Both call the same `onPress`.
  const button = waves.length > 0 ? 'ChooseWaitSoftenerButton' : 'NextButton';

  // Only the top inset is applied here, as this route hides the navigation header that would
  // otherwise cover it.
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <ScreenContentContainer
        footerContent={
          <FilledButton
            accessibilityHint={l10n(
              `Onboarding.WaitlistIntroduction.${button}.Title.ACCESSIBILITY.HINT`,
            )}
            onPress={onPress}
            title={l10n(`Onboarding.WaitlistIntroduction.${button}.Title.COPY`)}
          />
        }
        isFooterContentSticky
        mainContent={
          <>
            <RunnerCards {...intro} />
            <View style={layout.texts}>
              <ScreenTitle>{l10n('Onboarding.WaitlistIntroduction.Header.Title.COPY')}</ScreenTitle>
              <RichText
                markdown={l10n(
                  'Onboarding.WaitlistIntroduction.Header.Subtitle.COPY',
                  escapeMarkup(intro.city),
                )}
                textAlignment="CENTER"
                textType={TextType.Body1}
              />
            </View>
          </>
        }
      />
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  centered: { textAlign: 'center' },
  photo: { backgroundColor: Color.White },
  runnerCard: { alignSelf: 'center' },
  screen: { flex: 1 },
  signatureBody: { alignItems: 'center', backgroundColor: Color.White, gap: 4 },
  // A `Card` fills its parent, which therefore needs a width.
  signatureCard: { position: 'absolute', width: 212 },
});
