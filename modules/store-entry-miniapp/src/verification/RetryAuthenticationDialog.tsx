import { TwoFactorAuthenticationChannel, useLocalization } from 'lumtor-store-core';
import { Body1, Color, ConfirmationDialogModal, Icon, ListItem } from 'lumtor-store-design-system';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

const channels = [
  {
    channel: TwoFactorAuthenticationChannel.SMS,
    iconKey: 'message',
    textKey: 'Entry.SMSAuthentication.ResendCodeViaSMSButton.Title',
  },
  {
    channel: TwoFactorAuthenticationChannel.Email,
    iconKey: 'mailOutlined',
    textKey: 'Entry.SMSAuthentication.ResendCodeViaEmailButton.Title',
  },
] as const;

interface Props {
  isVisible: boolean;
  /** Called once the dialog has closed, because another dialog may follow. */
  onChannelPress: (channel: TwoFactorAuthenticationChannel) => void;
  onDismiss: () => void;
}

export const RetryAuthenticationDialog = ({ isVisible, onChannelPress, onDismiss }: Props) => {
  const { l10n } = useLocalization();
  const chosenChannel = useRef<TwoFactorAuthenticationChannel>(undefined);

  const choose = (channel: TwoFactorAuthenticationChannel) => {
    chosenChannel.current ??= channel;
    onDismiss();
  };

  const handleFinishHiding = () => {
    const channel = chosenChannel.current;
    chosenChannel.current = undefined;
    if (channel) onChannelPress(channel);
  };

  const body = (
    <View style={styles.body}>
      <Body1>{l10n('Entry.SMSAuthentication.RetryAuthenticationDialog.Subtitle.COPY')}</Body1>
      <View>
        {channels.map(({ channel, iconKey, textKey }, index) => (
          <ListItem
            accessibilityHint={l10n(`${textKey}.ACCESSIBILITY.HINT`)}
            accessibilityRole="button"
            hasDivider={index < channels.length - 1}
            key={channel}
            onPress={() => choose(channel)}
            testID={`Entry.SMSAuthentication.Channel.${channel}`}
          >
            <View style={styles.channel}>
              <Icon iconKey={iconKey} style={styles.icon} />
              <Body1 style={styles.channelName}>{l10n(`${textKey}.COPY`)}</Body1>
            </View>
          </ListItem>
        ))}
      </View>
    </View>
  );

  return (
    <ConfirmationDialogModal
      avoidKeyboard
      isVisible={isVisible}
      model={{
        title: l10n('Entry.SMSAuthentication.RetryAuthenticationDialog.Title.COPY'),
        body,
        buttons: [
          {
            accessibilityHint: l10n('Entry.SMSAuthentication.CancelButton.ACCESSIBILITY.HINT'),
            color: Color.Grey4,
            onPress: onDismiss,
            title: l10n('Entry.SMSAuthentication.CancelButton.COPY'),
          },
        ],
      }}
      onDismiss={onDismiss}
      onFinishHiding={handleFinishHiding}
    />
  );
};

const styles = StyleSheet.create({
  body: { alignSelf: 'stretch', gap: 8 },
  channel: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  channelName: { flexShrink: 1 },
  icon: { height: 24, tintColor: Color.Grey4, width: 24 },
});
