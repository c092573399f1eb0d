import { isLoading, isSuccess, UnloadedView, useSubmit } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import { FilledButton, useOnUnmount } from 'lumtor-store-design-system';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { resolveAsset } from '../../assets/AppAssets';
import { TextLink } from '../../components/texts';
import type { CommercialConsentState, ConsentDecision } from './commercialConsentSlice';
import { LeadListLayout } from './LeadListLayout';

interface Props extends CommercialConsentState {
  optInToken: string;
  onComponentWillUnmount: () => void;
  onConsentSubmitted: (isConsentGiven: boolean) => void;
  retrieveCommercialConsent: (request: { optInToken: string }) => void;
  updateCommercialConsent: (decision: ConsentDecision) => void;
}

export const CommercialConsentScreen = ({
  consentState,
  onComponentWillUnmount,
  onConsentSubmitted,
  optInToken,
  retrieveCommercialConsent,
  updateCommercialConsent,
  updateConsentState,
}: Props) => {
  const { l10n } = useLocalization();
  useEffect(
    () => void retrieveCommercialConsent({ optInToken }),
    [optInToken, retrieveCommercialConsent],
  );
  useOnUnmount(onComponentWillUnmount);
  const [state, decide] = useSubmit(updateConsentState, updateCommercialConsent, {
    onSuccess: ({ data }) => onConsentSubmitted(data),
  });

  if (!isSuccess(consentState)) {
    return (
      <UnloadedView
        onRetry={() => retrieveCommercialConsent({ optInToken })}
        state={consentState}
      />
    );
  }

  return (
    <LeadListLayout
      animation={resolveAsset('kolviDelivering')}
      question={l10n('Entry.LeadList.Body.Title.COPY')}
      subtitle={l10n('Entry.LeadList.Header.Subtitle.COPY')}
      title={l10n('Entry.LeadList.Header.Title.COPY')}
    >
      <View style={styles.buttons}>
        <FilledButton
          accessibilityHint={l10n('Entry.LeadList.ConsentButton.Title.ACCESSIBILITY.HINT')}
          isLoading={isLoading(state)}
          onPress={() => decide({ decision: true, optInToken })}
          testID="Entry.LeadList.ConsentButton"
          title={l10n('Entry.LeadList.ConsentButton.Title.COPY')}
        />
        <TextLink
          accessibilityHint={l10n('Entry.LeadList.NoConsentButton.Title.ACCESSIBILITY.HINT')}
          disabled={isLoading(state)}
          onPress={() => decide({ decision: false, optInToken })}
          testID="Entry.LeadList.NoConsentButton"
          title={l10n('Entry.LeadList.NoConsentButton.Title.COPY')}
        />
      </View>
    </LeadListLayout>
  );
};

const styles = StyleSheet.create({ buttons: { gap: 12 } });
