/*
 * Renders BaseButton with the filled type set after the caller's props.
 */
import { BaseButton, type ButtonProps } from './BaseButton';

export const FilledButton = (props: ButtonProps) => <BaseButton {...props} type="filled" />;
