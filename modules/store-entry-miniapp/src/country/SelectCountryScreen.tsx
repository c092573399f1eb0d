import { isLoading, useSubmit } from 'lumtor-store-app-kit';
import {
  type Country,
  type Locale,
  openLink,
  type TextKey,
  useLocalization,
} from 'lumtor-store-core';
import {
  Caption1,
  Color,
  Divider,
  FilledButton,
  ScreenContentContainer,
} from 'lumtor-store-design-system';
import { Fragment, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { OptionRow } from '../components/OptionRow';
import { TextLink, Title } from '../components/texts';
import { CountryFlag } from './CountryButton';
import type { SelectCountryState } from './selectCountrySlice';

const countryNames: Record<Country, TextKey> = {
  DE: 'Entry.SelectCountry.CountryList.GermanyCellText.COPY',
  FR: 'Entry.SelectCountry.CountryList.FranceCellText.COPY',
  NL: 'Entry.SelectCountry.CountryList.NetherlandsCellText.COPY',
};

interface SelectCountryCellProps {
  country: Country;
  isSelected: boolean;
  selectedLocale: Locale;
  onPress: () => void;
}

const SelectCountryCell = ({ country, selectedLocale, ...row }: SelectCountryCellProps) => {
  const { l10nWithLocale } = useLocalization();
  return (
    <OptionRow
      {...row}
      icon={<CountryFlag country={country} />}
      testID={`Entry.SelectCountry.${country}`}
      title={l10nWithLocale(countryNames[country], selectedLocale)}
    />
  );
};

interface Props extends SelectCountryState {
  onFinish: () => void;
  onMount: (appLocale: Locale) => void;
  onSave: () => void;
  onSelectCountry: (country: Country) => void;
  reset: () => void;
}

export const SelectCountryScreen = ({
  countries,
  currentCountry,
  locale,
  onFinish,
  onMount,
  onSave,
  onSelectCountry,
  reset,
  ...props
}: Props) => {
  const { l10nWithLocale, locale: appLocale } = useLocalization();
  const l10n = (key: TextKey) => l10nWithLocale(key, locale);

  // A layout effect, or the first frame would show the previous selection's language.
  // biome-ignore lint/correctness/useExhaustiveDependencies: saving changes the app's locale
  useLayoutEffect(() => void onMount(appLocale), [onMount]);

  const [state, save] = useSubmit(props.state, onSave, {
    onSuccess: () => {
      reset();
      onFinish();
    },
  });

  const openLegalNotice = () => openLink(l10n('UserMenu.AboutLumtor.ImpressumLink.Url.COPY'));

  const title = l10n('Entry.SelectCountry.Header.Title.COPY');
  return (
    <ScreenContentContainer
      footerContent={
        <View style={styles.footer}>
          {currentCountry === 'DE' && (
            <TextLink
              accessibilityRole="link"
              onPress={openLegalNotice}
              title={l10n('UserMenu.AboutLumtor.ImpressumLink.Title.COPY')}
            />
          )}
          <FilledButton
            accessibilityHint={l10n('Entry.SelectCountry.SaveButton.Title.ACCESSIBILITY.HINT')}
            isLoading={isLoading(state)}
            onPress={() => save()}
            testID="Entry.SelectCountry.SaveButton"
            title={l10n('Entry.SelectCountry.SaveButton.Title.COPY')}
          />
        </View>
      }
      isFooterContentSticky
      mainContent={
        <>
          <Title style={styles.title}>{title}</Title>
          <Divider />
          <View accessibilityLabel={title} accessibilityRole="radiogroup">
            {countries.map((country) => (
              <Fragment key={country}>
                <SelectCountryCell
                  country={country}
                  isSelected={country === currentCountry}
                  onPress={() => onSelectCountry(country)}
                  selectedLocale={locale}
                />
                <Divider />
              </Fragment>
            ))}
          </View>
          <Caption1 style={styles.note}>
            {l10n('Entry.SelectCountry.CountryList.Footer.COPY')}
          </Caption1>
        </>
      }
    />
  );
};

const styles = StyleSheet.create({
  footer: { gap: 8 },
  note: { color: Color.Grey3, marginTop: 16, textAlign: 'center' },
  title: { marginBottom: 32, marginTop: 8 },
});
