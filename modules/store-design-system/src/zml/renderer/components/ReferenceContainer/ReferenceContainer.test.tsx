/*
 * Checks that a reference container shows its content in any case, and hands over its view only
 * where the context holds a reference of that id.
 */
import { render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text, type View } from 'react-native';
import { ZMLContext, type ZMLContextEntries } from '../../../context';
import { ReferenceContainer } from './ReferenceContainer';

/**
 * All rows share this reference, so each must leave it empty for the next.
 */
const picture = createRef<View>();
const references = { picture };

// "toString" stands for names that every object inherits: a plain lookup would find a function
// there instead of a holder.
it.each<[string, ZMLContextEntries, string, boolean]>([
  ['hands its view to the holder of its id', { REFERENCES: { references } }, 'picture', true],
  ['finds no holder under another id', { REFERENCES: { references } }, 'toString', false],
  ['gets along without holders', { REFERENCES: {} }, 'picture', false],
  ['gets along without a context', {}, 'picture', false],
])('%s', (_, context, referenceId, isHeld) => {
  render(
    <ZMLContext value={context}>
      <ReferenceContainer referenceId={referenceId}>
        <Text>{'Milk'}</Text>
      </ReferenceContainer>
    </ZMLContext>,
  );
  expect(screen.getByText('Milk')).toBeTruthy();
  expect(picture.current !== null).toBe(isHeld);
  screen.unmount();
  // React clears the reference on unmounting, and rows that never held a view find it still null.
  expect(picture.current).toBeNull();
});
