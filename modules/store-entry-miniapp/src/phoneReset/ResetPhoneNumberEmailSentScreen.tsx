import {
  type AsyncState,
  isLoading,
  isSuccess,
  LoadErrorView,
  useCloseButton,
  useWhen,
} from 'lumtor-store-app-kit';
import { openLink, type SupportContactItem, useLocalization } from 'lumtor-store-core';
import {
  FullScreenLoading,
  ScreenContentContainer,
  SupportContactItemView,
  VectorAnimation,
} from 'lumtor-store-design-system';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { resolveAsset } from '../assets/AppAssets';
import { RichSubtitle, Title } from '../components/texts';

interface Props {
  sendResetPhoneEmailState: AsyncState;
  shouldLogout: boolean;
  supportContactState: AsyncState<SupportContactItem[]>;
  onBackPress: () => void;
  onComponentDidMount: () => void;
  onRetrySendEmail: () => void;
  onUserLogout: () => void;
}

const SupportContacts = ({ items }: { items: SupportContactItem[] }) => {
  const { l10n } = useLocalization();
  return (
    <View style={styles.support}>
      <RichSubtitle
        markdown={l10n('Entry.ResetPhoneNumberEmailSent.Contact.Title.COPY')}
        testID="Entry.ResetPhoneNumberEmailSent.Contact.Title"
      />
      <View style={styles.contacts}>
        {items.map((item) => (
          <SupportContactItemView
            item={item}
            key={item.type}
            onPress={() => openLink(item.getUrl())}
          />
        ))}
      </View>
    </View>
  );
};

export const ResetPhoneNumberEmailSentScreen = ({
  onBackPress,
  onComponentDidMount,
  onRetrySendEmail,
  onUserLogout,
  sendResetPhoneEmailState,
  shouldLogout,
  supportContactState,
}: Props) => {
  const { l10n } = useLocalization();
  // A layout effect, so that the result of an earlier visit is not shown even for a frame.
  useLayoutEffect(() => void onComponentDidMount(), [onComponentDidMount]);
  useCloseButton(onBackPress);
  useWhen(shouldLogout, onUserLogout);

  if (isLoading(sendResetPhoneEmailState) || isLoading(supportContactState)) {
    return <FullScreenLoading />;
  }
  if (!isSuccess(sendResetPhoneEmailState)) return <LoadErrorView onRetry={onRetrySendEmail} />;

  return (
    <ScreenContentContainer
      footerContent={
        isSuccess(supportContactState) && <SupportContacts items={supportContactState.data} />
      }
      isMainContentScrollDisabled
      mainContent={
        <View style={styles.content}>
          <VectorAnimation loop source={resolveAsset('email')} style={styles.animation} />
          <Title>{l10n('Entry.ResetPhoneNumberEmailSent.Header.Title.COPY')}</Title>
          <RichSubtitle
            markdown={l10n('Entry.ResetPhoneNumberEmailSent.Header.Subtitle.COPY')}
            testID="Entry.ResetPhoneNumberEmailSent.Header.Subtitle"
          />
        </View>
      }
    />
  );
};

const styles = StyleSheet.create({
  animation: { flexShrink: 1, height: 180 },
  contacts: { flexDirection: 'row', gap: 24, justifyContent: 'center' },
  content: { flex: 1, gap: 12, justifyContent: 'center' },
  support: { gap: 16, paddingBottom: 8 },
});
