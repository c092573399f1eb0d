import { render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text, type View } from 'react-native';
import { ZMLContext, type ZMLContextEntries } from '../ZMLContext';
import { ReferenceContainer } from './ReferenceContainer';

const picture = createRef<View>();
const references = { picture };

it.each<[string, ZMLContextEntries, string, boolean]>([
  ['attaches the ref with its id', { REFERENCES: { references } }, 'picture', true],
  ['attaches no ref for another id', { REFERENCES: { references } }, 'toString', false],
  ['renders without references', { REFERENCES: {} }, 'picture', false],
  ['renders without a context', {}, 'picture', false],
])('%s', (_, context, referenceId, isAttached) => {
  render(
    <ZMLContext value={context}>
      <ReferenceContainer referenceId={referenceId}>
        <Text>{'Milk'}</Text>
      </ReferenceContainer>
    </ZMLContext>,
  );
  expect(screen.getByText('Milk')).toBeTruthy();
  expect(picture.current !== null).toBe(isAttached);
  screen.unmount();
  expect(picture.current).toBeNull();
});
