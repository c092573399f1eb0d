/*
 * Renders BaseButton with the outline type set after the caller's props.
 */
import { BaseButton, type ButtonProps } from './BaseButton';

export const OutlinedButton = (props: ButtonProps) => <BaseButton {...props} type="outline" />;
