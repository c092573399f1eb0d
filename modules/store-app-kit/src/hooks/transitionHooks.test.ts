import { renderHook } from '@testing-library/react-native';
import { useOnChange, useWhen } from './transitionHooks';

it.each([
  ['useOnChange', useOnChange<boolean>, [2, 4]],
  ['useWhen', useWhen, [0, 4]],
])('%s calls the latest callback once per transition', (_name, useHook, expectedRenders) => {
  const values = [true, true, false, false, true, true];
  const calledInRenders: number[] = [];
  const { rerender } = renderHook(
    (render: number) => useHook(values[render] === true, () => calledInRenders.push(render)),
    { initialProps: 0 },
  );
  for (let render = 1; render < values.length; render++) rerender(render);
  expect(calledInRenders).toEqual(expectedRenders);
});
