/*
 * Wraps the event object of the profile bridge in one shared instance, through which the app
 * reports changes and requests to the host and subscribes to host events. The emitters are arrow
 * functions, so they keep their instance when passed as plain callbacks.
 */
import { type NativeNavigationDestination, ProfileApi } from 'lumtor-store-profile';

/** The profile's side of the profile bridge API. Every member can be passed on unbound. */
export class ProfileEventsProxyImpl {
  /**
   * Has to stay the first field. Initialisers run in order, and the listener fields below read it
   * during construction, while the emitters read it when called.
   */
  private readonly events = ProfileApi.events();

  readonly onUserUpdate = () => this.events.emitOnUserUpdateDudero();
  readonly onAddressUpdate = () => this.events.emitOnAddressUpdate();
  readonly onAvatarUpdate = () => this.events.emitOnAvatarUpdate();
  readonly emitOnDeleteAccount = () => this.events.emitOnDeleteAccount();
  readonly emitOnProfileDismiss = () => this.events.emitOnProfileDismiss();
  readonly emitOnUserLogoutRequest = () => this.events.emitOnUserLogoutRequest();
  readonly emitOnAccountSwitchingAdd = () => this.events.emitOnAccountSwitchingAdd();
  readonly emitOnAccountSwitchingSave = () => this.events.emitOnAccountSwitchingSave();
  readonly emitNavigate = (destination: NativeNavigationDestination) =>
    this.events.emitNavigate(destination);
  readonly emitOnPhoneNumberUpdate = (phoneNumber: string) =>
    this.events.emitOnPhoneNumberUpdate(phoneNumber);

  // For `useHostEvent`, which also removes the listener.
  readonly addOnUserUpdateNativeEventListener = this.events.addOnUserUpdateNativeEventListener;
  readonly addOnResetStackEventListener = this.events.addOnResetStackEventListener;
  readonly addOnPhoneNumberVerifiedEventListener =
    this.events.addOnPhoneNumberVerifiedEventListener;
}

export const profileEvents = new ProfileEventsProxyImpl();
