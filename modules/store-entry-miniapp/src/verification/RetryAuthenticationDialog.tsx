/*
 * Offers the channels through which a new code can be sent, as rows in a dialog. Choosing a row
 * does not act at once: the choice is kept in a ref, the dialog is asked to close, and the item's
 * callback runs when the hiding has finished. Cancelling takes the same way without a stored
 * choice, so nothing follows.
 */
import { TwoFactorAuthenticationChannel, useLocalization } from 'lumtor-store-core';
import { Body1, Color, ConfirmationDialogModal, Icon, ListItem } from 'lumtor-store-design-system';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * The text keys are stems: a row adds .COPY for its label and .ACCESSIBILITY.HINT for its hint, so
 * both translations must exist. The const assertion keeps the literal types, from which the full
 * keys are formed. A channel offered in the dialog needs an entry here, because the row
 * destructures it without a check.
 */
const channelLooks = {
  [TwoFactorAuthenticationChannel.SMS]: {
    iconKey: 'message',
    textKey: 'Entry.SMSAuthentication.ResendCodeViaSMSButton.Title',
  },
  [TwoFactorAuthenticationChannel.Email]: {
    iconKey: 'mailOutlined',
    textKey: 'Entry.SMSAuthentication.ResendCodeViaEmailButton.Title',
  },
} as const;

interface AuthenticationChannelItemProps {
  hasDivider: boolean;
  item: TwoFactorAuthenticationChannel;
  onPress: () => void;
}

/**
 * The rest, hasDivider and onPress, goes to the ListItem unchanged.
 */
const AuthenticationChannelItem = ({ item, ...row }: AuthenticationChannelItemProps) => {
  const { l10n } = useLocalization();
  const { iconKey, textKey } = channelLooks[item];
  return (
    <ListItem
      {...row}
      accessibilityHint={l10n(`${textKey}.ACCESSIBILITY.HINT`)}
      accessibilityRole="button"
      testID={`Entry.SMSAuthentication.Channel.${item}`}
    >
      <View style={styles.channel}>
        <Icon iconKey={iconKey} style={styles.icon} />
        <Body1 style={styles.channelName}>{l10n(`${textKey}.COPY`)}</Body1>
      </View>
    </ListItem>
  );
};

interface ChannelItem {
  channel: TwoFactorAuthenticationChannel;
  /** Called once the dialog has closed, because another dialog may follow. */
  onPress: (channel: TwoFactorAuthenticationChannel) => void;
}

interface Props {
  isVisible: boolean;
  /**
   * The channel serves as the React key of its row, so it must not occur twice.
   */
  twoFactorAuthenticationChannelItems: readonly ChannelItem[];
  onDismiss: () => void;
}

export const RetryAuthenticationDialog = ({
  isVisible,
  onDismiss,
  twoFactorAuthenticationChannelItems: items,
}: Props) => {
  const { l10n } = useLocalization();
  // Kept in a ref because it must survive the renders while the dialog hides, and needs none of
  // its own.
  const chosenItem = useRef<ChannelItem>(undefined);

  const choose = (item: ChannelItem) => {
    // The first choice wins: if SMS is tapped and then e-mail while the dialog is closing, SMS
    // stays and one code is requested.
    chosenItem.current ??= item;
    onDismiss();
  };

  const handleFinishHiding = () => {
    const item = chosenItem.current;
    // Emptied before the callback runs. A choice left here would block the next one through the
    // ??= above, and would also be carried out after a later cancel.
    chosenItem.current = undefined;
    item?.onPress(item.channel);
  };

  // The divider separates rows and does not follow the last: with two items, index 0 is below 1
  // and gets one, index 1 does not.
  const body = (
    <View style={styles.body}>
      <Body1>{l10n('Entry.SMSAuthentication.RetryAuthenticationDialog.Subtitle.COPY')}</Body1>
      <View>
        {items.map((item, index) => (
          <AuthenticationChannelItem
            hasDivider={index < items.length - 1}
            item={item.channel}
            key={item.channel}
            onPress={() => choose(item)}
          />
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
