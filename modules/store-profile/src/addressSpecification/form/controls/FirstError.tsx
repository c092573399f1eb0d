import type { FormInputError } from 'lumtor-store-core';
import { Body2, Color, useInputMessageId } from 'lumtor-store-design-system';

interface Props {
  errors?: readonly FormInputError[];
  textAlign?: 'right';
}

export const FirstError = ({ errors: [error] = [], textAlign }: Props) => {
  const id = useInputMessageId();
  return error ? (
    <Body2 nativeID={id} style={{ color: Color.Red1, textAlign }} testID={error.testID}>
      {error.message}
    </Body2>
  ) : null;
};
