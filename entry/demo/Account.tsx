/*
 * Switches between the customer's details and the sign-in form, depending on the last value from
 * `fetchCustomer`. The form hands nothing back: a successful sign-in shows here once the session
 * observable emits the new token and the user has been fetched for it.
 */
import { SessionManager, type User } from 'lumtor-store-core';
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { fetchCustomer } from './customer';
import { SignInForm } from './SignInForm';

/** The customer's name, or the way to sign in; follows the session that the host keeps. */
export const Account = () => {
  const [customer, setCustomer] = useState<User>();

  useEffect(() => {
    const sessions = SessionManager.getInstance().getNetworkSessionObservable();
    const following = fetchCustomer(sessions).subscribe(setCustomer);
    return () => following.unsubscribe();
  }, []);

  // Undefined stands for signed out, for not loaded yet and for a failed user request, which
  // `fetchCustomer` turns into undefined. All three show the form.
  if (!customer) return <SignInForm />;
  const { firstname, lastname, contactEmail, address } = customer;
  return (
    <View style={styles.page}>
      <Text style={styles.title}>
        {firstname} {lastname}
      </Text>
      <Text style={styles.line}>{contactEmail}</Text>
      <Text style={styles.line}>
        {address?.street} {address?.houseNumber}
        {address?.houseNumberExt}, {address?.city}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  page: { padding: 16 },
  title: {
    marginBottom: 8,
    color: '#333333',
    fontFamily: 'Inter-SemiBold',
    fontSize: 24,
    letterSpacing: -0.47,
  },
  line: { color: '#77726e', fontFamily: 'Inter-Regular', fontSize: 14, lineHeight: 22 },
});
