import { isInvalidCredentialsError, LumtorError, serverErrorOf } from 'lumtor-store-core';
import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { Button } from './Button';
import { signIn } from './customer';

export const SignInForm = () => {
  // The local service's demonstration customer.
  const [email, setEmail] = useState('noor@example.com');
  const [password, setPassword] = useState('pannenkoek');
  const [isBusy, setIsBusy] = useState(false);
  const [complaint, setComplaint] = useState('');

  const submit = () => {
    setIsBusy(true);
    setComplaint('');
    signIn(email, password).subscribe({
      complete: () => setIsBusy(false),
      error: (failure) => {
        setIsBusy(false);
        setComplaint(
          isInvalidCredentialsError(serverErrorOf(failure))
            ? 'No account has this address and password.'
            : LumtorError.generic.getMessage(),
        );
      },
    });
  };

  return (
    <View style={styles.form}>
      <Text style={styles.title}>Sign in</Text>
      <TextInput
        style={styles.field}
        aria-label="E-mail"
        autoCapitalize="none"
        inputMode="email"
        value={email}
        onChangeText={setEmail}
      />
      <TextInput
        style={styles.field}
        aria-label="Password"
        secureTextEntry
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={submit}
      />
      {complaint ? (
        <Text style={styles.complaint} role="alert">
          {complaint}
        </Text>
      ) : null}
      <Button title="Sign in" isDisabled={isBusy} onPress={submit} />
    </View>
  );
};

const styles = StyleSheet.create({
  form: { gap: 12, padding: 16 },
  title: {
    marginBottom: 4,
    color: '#333333',
    fontFamily: 'Inter-SemiBold',
    fontSize: 24,
    letterSpacing: -0.47,
  },
  field: {
    height: 48,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: '#e0dcd8',
    borderRadius: 12,
    backgroundColor: '#ffffff',
    color: '#333333',
    fontFamily: 'Inter-Regular',
    fontSize: 16,
  },
  complaint: { color: '#e1171e', fontFamily: 'Inter-Regular', fontSize: 14 },
});
