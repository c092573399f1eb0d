/*
 * Renders the customer's profile page: photo, contact and address rows, customer details, privacy
 * settings, logout, and the dialogs for deleting the account. User data and the state of the
 * deletion arrive as props, and presses go out through callbacks, apart from which dialog is open,
 * which the screen keeps itself. The whole props object is spread into the child components, so
 * their prop types together make up most of the screen's own. A deletion runs from the delete row
 * to the password dialog, on to the submit callback, and back in as a changed deleteAccountState
 * that decides what the dialogs do next.
 */
import { useNavigation } from '@react-navigation/native';
import {
  isError,
  isLoading,
  isSuccess,
  useInitialA11yFocus,
  useSubmit,
} from 'lumtor-store-app-kit';
import {
  type Address,
  AddressFormatter,
  formattedFullName,
  isConflictRequestError,
  isInvalidCredentialsError,
  isUserWithAddressId,
  localizedMessageOfError,
  type User,
  useLocalization,
} from 'lumtor-store-core';
import {
  Color,
  DimmingTouchable,
  Divider,
  Header2,
  ScreenContentContainer,
  Subtitle2,
} from 'lumtor-store-design-system';
import {
  type AddressSpecificationFormState,
  formatAddressSpecificationDetails,
  InfoCell,
  type InfoCellProps,
} from 'lumtor-store-profile';
import { useEffect, useState } from 'react';
import { StyleSheet, type Text, View } from 'react-native';
import { Avatar } from '../components/Avatar';
import { TextLink } from '../components/TextLink';
import type { AvatarSource } from '../shared/sharedSelectors';
import { type CustomerTypeCallbacks, CustomerTypeDetails } from './CustomerTypeDetails';
import { ConflictRequestErrorDialog, DeleteAccountDialog } from './deleteAccountDialogs';
import type { DeleteAccountState } from './myProfileSlice';

interface UserRowsProps {
  /**
   * Missing until the user has loaded; the rows are then drawn with empty or fallback values.
   */
  user?: User;
  addressSpecificationState: AddressSpecificationFormState['remoteDataState'];
  isChangeAddressEnabled: boolean;
  isExtendedAddressSpecificationEnabled: boolean;
  /**
   * Receives the user as it is at the moment of the press, which may be undefined.
   */
  onAddressPress: (user?: User) => void;
  onAddressSpecificationPress: (address: Address) => void;
  onEmailPress: () => void;
  onNamePress: () => void;
  onPhoneNumberPress: () => void;
}

/**
 * One value for both dialogs, with undefined for none, so that the two can't be visible together.
 */
type Dialog = 'delete' | 'conflict';

interface DeleteAccountProps {
  deleteAccountState: DeleteAccountState;
  onResetDeleteAccountForm: () => void;
  submitDeleteAccount: (password: string) => void;
}

/**
 * Extends the props of the children because the screen spreads its own props into them; a prop
 * added to one of these types becomes required here too, unless it is optional.
 */
interface MyProfileScreenProps extends UserRowsProps, DeleteAccountProps, CustomerTypeCallbacks {
  avatarSource?: AvatarSource;
  isDeleteAccountEnabled: boolean;
  shouldShowImpressumLink: boolean;
  onAvatarPress: () => void;
  onComponentDidMount: () => void;
  onPrivacySettingsPress: () => void;
  onUserLogout: () => void;
}

/** Has no loading or error view: it fills in as the user arrives. */
export const MyProfileScreen = (props: MyProfileScreenProps) => {
  const { onComponentDidMount } = props;
  const { l10n } = useLocalization();
  const title = useInitialA11yFocus<Text>();
  const [dialog, setDialog] = useState<Dialog>();
  const navigation = useNavigation();
  // Loads once on mount and again on every focus event. The function that addListener returns
  // unsubscribes, and serves as the effect's cleanup. onComponentDidMount has to keep its identity
  // between renders, or the effect would run again and load each time.
  useEffect(() => {
    onComponentDidMount();
    // Loads what failed before. What has loaded is kept.
    return navigation.addListener('focus', () => onComponentDidMount());
  }, [navigation, onComponentDidMount]);

  // The delete row only opens the dialog and sends nothing yet. The logout handler is wrapped in
  // an arrow function so that the press event isn't handed to the callback as an argument.
  const content = (
    <View style={styles.content}>
      <View style={styles.header}>
        <Header2 accessibilityRole="header" ref={title}>
          {l10n('UserMenu.Overview.ProfileButton.Title.COPY')}
        </Header2>
        <Avatar
          accessibilityHint={l10n('UserMenu.Overview.ProfileButton.Title.ACCESSIBILITY.HINT')}
          accessibilityLabel={l10n('UserMenu.Overview.ProfilePhotoButton.ACCESSIBILITY.LABEL')}
          onPress={props.onAvatarPress}
          showEditOption
          source={props.avatarSource}
          testID="Profile.MyProfile.ProfilePhotoButton"
        />
      </View>
      <Divider />
      <UserRows {...props} />
      <CustomerTypeDetails {...props} />
      <Row
        onPress={props.onPrivacySettingsPress}
        testID="Profile.MyProfile.PrivacySettingsButton"
        value={l10n('Profile.PrivacySettings.Header.Title.COPY')}
      />
      {props.isDeleteAccountEnabled && (
        <Row
          onPress={() => setDialog('delete')}
          testID="Profile.MyProfile.DeleteAccountButton"
          value={l10n('Profile.DeleteAccount.DeleteAccountButton.COPY')}
        />
      )}
      <DimmingTouchable
        accessibilityHint={l10n('Profile.LogoutButton.ACCESSIBILITY.HINT')}
        onPress={() => props.onUserLogout()}
        style={styles.logout}
        testID="Profile.MyProfile.LogoutButton"
      >
        <Subtitle2>{l10n('Generic.Dialog.LogOutDialog.Title.COPY')}</Subtitle2>
      </DimmingTouchable>
      {props.shouldShowImpressumLink && (
        <TextLink
          testID="Profile.MyProfile.ImpressumLinkButton"
          title={l10n('UserMenu.AboutLumtor.ImpressumLink.Title.COPY')}
          url={l10n('UserMenu.AboutLumtor.ImpressumLink.Url.COPY')}
        />
      )}
    </View>
  );

  // The dialogs stay mounted next to the page, and the dialog value merely switches their
  // visibility. What their hooks hold therefore outlives a closed dialog.
  return (
    <>
      <ScreenContentContainer mainContent={content} paddingHorizontal={16} />
      <DeleteAccountDialogs {...props} dialog={dialog} setDialog={setDialog} />
    </>
  );
};

/**
 * Pairs a cell with the divider below it, so that a row left out by a condition takes its divider
 * along.
 */
const Row = (props: InfoCellProps) => (
  <>
    <InfoCell {...props} />
    <Divider />
  </>
);

const UserRows = ({ addressSpecificationState, user, ...props }: UserRowsProps) => {
  const { l10n } = useLocalization();
  // The defaults apply to undefined, so a missing user and a user without names both end up with
  // two empty strings.
  const { firstname: firstName = '', lastname: lastName = '' } = user ?? {};
  // Data is passed on only in the success state. While loading or after an error the formatter
  // gets undefined, and so details that belong to an earlier state aren't shown.
  const details = formatAddressSpecificationDetails(
    l10n,
    isSuccess(addressSpecificationState) ? addressSpecificationState.data : undefined,
  );

  // One filled name is enough for the formatted full name; with both empty the row shows a
  // fallback text. The row for the address details needs the feature, a user and an address with
  // an id, and the type guard is what lets user.address be passed on as an Address. An empty
  // details.value gives way to the placeholder because of the || operator.
  return (
    <>
      <Row
        numberOfLines={2}
        onPress={props.onNamePress}
        testID="Profile.MyProfile.EditNameButton"
        title={l10n('Profile.EditName.Header.Title.COPY')}
        value={
          firstName || lastName
            ? formattedFullName({ firstName, lastName })
            : l10n('Profile.Name.Header.Subtitle.COPY')
        }
      />
      <Row
        onPress={props.onPhoneNumberPress}
        testID="Profile.MyProfile.PhoneNumberButton"
        title={l10n('Profile.PhoneNumber.Header.Title.COPY')}
        value={user?.phone}
      />
      <Row
        onPress={props.onEmailPress}
        testID="Profile.MyProfile.EmailButton"
        title={l10n('Profile.Email.Header.Title.COPY')}
        value={user?.contactEmail}
      />
      <Row
        disabled={!props.isChangeAddressEnabled}
        onPress={() => props.onAddressPress(user)}
        testID="Profile.MyProfile.AddressButton"
        title={l10n('Profile.Address.Header.Title.COPY')}
        value={user?.address && AddressFormatter.getInstance().formatFullAddress(user.address)}
      />
      {props.isExtendedAddressSpecificationEnabled && user && isUserWithAddressId(user) && (
        <Row
          onPress={() => props.onAddressSpecificationPress(user.address)}
          testID="Profile.MyProfile.ExtendedAddressSpecificationButton"
          title={details.title}
          value={details.value || details.placeholderValue}
        />
      )}
    </>
  );
};

/**
 * Connects the deletion state to the two dialogs: the password dialog submits, and a conflict
 * answered by the server swaps it for the explanation.
 */
const DeleteAccountDialogs = ({
  deleteAccountState,
  dialog,
  setDialog,
  onResetDeleteAccountForm,
  submitDeleteAccount,
}: DeleteAccountProps & { dialog?: Dialog; setDialog: (dialog?: Dialog) => void }) => {
  const { l10n } = useLocalization();
  const closeDialog = () => setDialog(undefined);
  // A conflict switches dialogs, and a wrong password leaves the dialog open for another try.
  // Other errors close it. Success is not handled here.
  const [state, submit] = useSubmit(deleteAccountState, submitDeleteAccount, {
    onError: ({ data }) => {
      if (isConflictRequestError(data)) setDialog('conflict');
      else if (!isInvalidCredentialsError(data)) closeDialog();
    },
  });
  // Undefined unless the last submission failed, so while a new one is loading the dialog no
  // longer marks the password as incorrect.
  const error = isError(state) ? state.data : undefined;

  // The form is reset only when there is an error to clear. Typing during a running request would
  // otherwise reset the state of that request. The conflict text prefers the message from the
  // error and falls back to a generic one when that is null or undefined.
  return (
    <>
      <DeleteAccountDialog
        isLoading={isLoading(state)}
        isPasswordIncorrect={isInvalidCredentialsError(error)}
        isVisible={dialog === 'delete'}
        onConfirm={submit}
        onDismiss={closeDialog}
        // The loading overlay blocks touches, but not the keyboard.
        onResetForm={() => error && onResetDeleteAccountForm()}
      />
      <ConflictRequestErrorDialog
        body={localizedMessageOfError(error) ?? l10n('Generic.Error.InvalidDataError.Body.COPY')}
        isVisible={dialog === 'conflict'}
        onDismiss={closeDialog}
      />
    </>
  );
};

const styles = StyleSheet.create({
  content: { paddingBottom: 44 },
  header: { alignItems: 'center', gap: 16, paddingBottom: 24 },
  logout: {
    alignSelf: 'center',
    backgroundColor: Color.Grey1,
    borderRadius: 8,
    justifyContent: 'center',
    marginBottom: 8,
    marginTop: 32,
    minHeight: 44,
    paddingHorizontal: 24,
  },
});
