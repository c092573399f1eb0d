import { StyleSheet, type TextProps } from 'react-native';
import { Body2, Color } from '../theme';
import { useLiveRegion } from './inputProps';

interface ErrorMessageProps extends Omit<TextProps, 'children'> {
  message: string;
}

/** An error of a form, which screen readers read out when it appears. */
export const ErrorMessage = ({ message, style, ...props }: ErrorMessageProps) => (
  <Body2 {...useLiveRegion(message)} {...props} style={[styles.message, style]}>
    {message}
  </Body2>
);

const styles = StyleSheet.create({
  message: { color: Color.Red1, paddingHorizontal: 14, paddingVertical: 2 },
});
