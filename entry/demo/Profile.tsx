/*
 * Shows the name, email and address of the customer that `fetchCustomer` emits, and follows the
 * session for as long as it is mounted. Unlike the account page, it offers no way to sign in.
 */
import { AddressFormatter, SessionManager, type User } from 'lumtor-store-core';
import { Body2, Color, Header2 } from 'lumtor-store-design-system';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { fetchCustomer } from './customer';

/** The signed-in customer. */
export const Profile = () => {
  // Undefined while loading.
  const [result, setResult] = useState<{ customer?: User }>();

  useEffect(() => {
    const sessions = SessionManager.getInstance().getNetworkSessionObservable();
    // The wrapping object keeps an answer without a customer, `{ customer: undefined }`, apart
    // from no answer at all.
    const subscription = fetchCustomer(sessions).subscribe((customer) => setResult({ customer }));
    return () => subscription.unsubscribe();
  }, []);

  // Renders nothing in both cases, while loading and when there is no customer to show.
  if (!result?.customer) return null;
  const { firstname, lastname, contactEmail, address } = result.customer;
  return (
    <View style={styles.page}>
      <Header2>
        {firstname} {lastname}
      </Header2>
      <Body2 style={styles.line}>{contactEmail}</Body2>
      {address ? (
        <Body2 style={styles.line}>
          {AddressFormatter.getInstance().formatFullAddress(address)}
        </Body2>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { gap: 8, padding: 16 },
  line: { color: Color.Grey4 },
});
