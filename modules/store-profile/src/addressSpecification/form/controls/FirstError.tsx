import type { FormInputError } from 'lumtor-store-core';
import { Body2, Color } from 'lumtor-store-design-system';

interface Props {
  errors?: readonly FormInputError[];
  textAlign?: 'right';
}

export const FirstError = ({ errors: [error] = [], textAlign }: Props) =>
  error ? (
    <Body2 style={{ color: Color.Red1, textAlign }} testID={error.testID}>
      {error.message}
    </Body2>
  ) : null;
