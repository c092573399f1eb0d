/*
 * Shows the stored accounts as a radio list in which one can be chosen, saved or deleted. The list
 * comes in through props, while the choice and the pending deletion are local state, so pressing a
 * row tells the outside nothing. The chosen id goes out with the save button, and an id to delete
 * goes out once the dialog is confirmed. The list itself is requested on mount.
 */
import { isSuccess, type NumericAsyncState } from 'lumtor-store-app-kit';
import { useLocalization } from 'lumtor-store-core';
import {
  Body1,
  Body2,
  Color,
  ConfirmationDialogModal,
  DimmingTouchable,
  FilledButton,
  Header1,
  Icon,
  inertProps,
  Pressable,
  pressOnSpace,
  RadioButton,
  ScreenContentContainer,
  Subtitle1,
} from 'lumtor-store-design-system';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ListedAccount } from './accountSwitchingSlice';

interface AccountSwitchingScreenProps {
  /**
   * In any state but success the list is empty, and the add and save buttons are still shown.
   */
  state: NumericAsyncState<ListedAccount[]>;
  /** The signed-in account. It is the chosen one at first. */
  selectedUserId: string;
  onAddAccount: () => void;
  onDeleteAccount: (userId: string) => void;
  onMount: () => void;
  onSave: (userId: string) => void;
}

export const AccountSwitchingScreen = ({
  onAddAccount,
  onDeleteAccount,
  onMount,
  onSave,
  selectedUserId,
  state,
}: AccountSwitchingScreenProps) => {
  const { l10n } = useLocalization();
  // The prop counts for the first render alone. If it changes while the screen is mounted, the
  // user's choice stays as it is.
  const [chosenUserId, setChosenUserId] = useState(selectedUserId);
  // Holds the account to delete and also controls the dialog, which is visible as long as this
  // isn't undefined.
  const [userIdToDelete, setUserIdToDelete] = useState<string>();
  const hideDialog = () => setUserIdToDelete(undefined);
  // The braces drop what `onMount` returns. React would otherwise take a returned value for the
  // effect's cleanup function.
  useEffect(() => {
    onMount();
  }, [onMount]);

  // Hiding first loses nothing, since `userIdToDelete` is a constant of this render. With
  // 'customer-jonas' pending, the state is set to undefined, yet the next line still passes
  // 'customer-jonas' on. The check covers a press when no deletion is pending.
  const confirmDeletion = () => {
    hideDialog();
    if (userIdToDelete !== undefined) onDeleteAccount(userIdToDelete);
  };

  // Both dialog buttons and a dismissal end in `hideDialog`, so the pending id doesn't linger
  // until the next deletion. Yes is the first button and No the second, an order that tests
  // pressing a button by its position depend on.
  return (
    <>
      <ScreenContentContainer
        footerContent={
          <FilledButton
            onPress={() => onSave(chosenUserId)}
            testID="UserMenu.AccountSwitching.SaveButton"
            title={l10n('UserMenu.AccountSwitching.SaveButton.Title.COPY')}
          />
        }
        isFooterContentSticky
        mainContent={
          <>
            <Header1 accessibilityRole="header" style={styles.title}>
              {l10n('UserMenu.AccountSwitching.Header.Title.COPY')}
            </Header1>
            {(isSuccess(state) ? state.data : []).map((account) => (
              <AccountRow
                account={account}
                isChosen={account.userId === chosenUserId}
                key={account.userId}
                onChoose={() => setChosenUserId(account.userId)}
                onDelete={() => setUserIdToDelete(account.userId)}
              />
            ))}
            <DimmingTouchable
              onPress={() => onAddAccount()}
              style={styles.add}
              testID="UserMenu.AccountSwitching.AddAccountButton"
            >
              <Icon iconKey="plus" style={styles.icon} />
              <Subtitle1>{l10n('UserMenu.AccountSwitching.AddAccountButton.Title.COPY')}</Subtitle1>
            </DimmingTouchable>
          </>
        }
        paddingHorizontal={16}
      />
      <ConfirmationDialogModal
        avoidKeyboard
        isVisible={userIdToDelete !== undefined}
        model={{
          title: l10n('UserMenu.AccountSwitching.Dialog.Title.COPY'),
          buttons: [
            {
              color: Color.Red1,
              onPress: confirmDeletion,
              title: l10n('UserMenu.AccountSwitching.Dialog.Yes.COPY'),
            },
            {
              color: Color.Grey3,
              onPress: hideDialog,
              title: l10n('UserMenu.AccountSwitching.Dialog.No.COPY'),
            },
          ],
        }}
        onDismiss={hideDialog}
      />
    </>
  );
};

interface AccountRowProps {
  account: ListedAccount;
  isChosen: boolean;
  onChoose: () => void;
  onDelete: () => void;
}

/**
 * One account with two separate controls. The delete button sits beside the radio Pressable, not
 * inside it, so pressing it doesn't also choose the account.
 */
const AccountRow = ({
  account: { city, countryCode, email },
  isChosen,
  onChoose,
  onDelete,
}: AccountRowProps) => {
  const { l10n } = useLocalization();
  // The outer Pressable carries the radio role and the checked state for the whole row. The drawn
  // RadioButton is wrapped as inert, so that one account isn't offered as two controls. The second
  // text reads 'Düsseldorf - DE' with a city and just 'NL' without one. The label of the delete
  // button includes the e-mail address because the icon is the same in each row.
  return (
    <View style={styles.row}>
      <Pressable
        {...pressOnSpace(onChoose)}
        aria-checked={isChosen}
        onPress={onChoose}
        role="radio"
        style={styles.account}
      >
        <View {...inertProps(true)}>
          <RadioButton onPress={onChoose} status={isChosen ? 'checked' : 'unchecked'} />
        </View>
        <View style={styles.texts}>
          <Body1>{email}</Body1>
          <Body2 style={styles.place}>{city ? `${city} - ${countryCode}` : countryCode}</Body2>
        </View>
      </Pressable>
      <DimmingTouchable
        accessibilityLabel={`${l10n('Generic.Action.Delete.Value.COPY')} ${email}`}
        onPress={onDelete}
        style={styles.delete}
        testID="UserMenu.AccountSwitching.DeleteButton"
      >
        <Icon iconKey="close" style={styles.icon} />
      </DimmingTouchable>
    </View>
  );
};

/**
 * The delete button is 44 by 44 around an icon of 18 by 18, which leaves 13 on each side as extra
 * room to press.
 */
const styles = StyleSheet.create({
  account: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: 12 },
  add: {
    alignItems: 'center',
    backgroundColor: Color.Grey1,
    borderRadius: 12,
    flexDirection: 'row',
    gap: 8,
    height: 52,
    justifyContent: 'center',
    marginTop: 16,
  },
  delete: { alignItems: 'center', height: 44, justifyContent: 'center', width: 44 },
  icon: { height: 18, tintColor: Color.Grey5, width: 18 },
  place: { color: Color.Grey3 },
  row: {
    alignItems: 'center',
    borderBottomColor: Color.Grey1,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 8,
  },
  texts: { flex: 1, gap: 2, paddingVertical: 12 },
  title: { marginBottom: 8 },
});
