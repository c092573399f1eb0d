import { AddressFormatter, SessionManager, type User } from 'lumtor-store-core';
import { Body2, Color, Header2 } from 'lumtor-store-design-system';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { fetchCustomer } from './customer';
import { SignInForm } from './SignInForm';

/** The customer's name, or the way to sign in; follows the session that the host keeps. */
export const Profile = () => {
  // Absent until it is known whether there is a customer.
  const [answer, setAnswer] = useState<{ customer?: User }>();

  useEffect(() => {
    const sessions = SessionManager.getInstance().getNetworkSessionObservable();
    const following = fetchCustomer(sessions).subscribe((customer) => setAnswer({ customer }));
    return () => following.unsubscribe();
  }, []);

  if (!answer) return null;
  if (!answer.customer) return <SignInForm />;
  const { firstname, lastname, contactEmail, address } = answer.customer;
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
