import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text, View, type ViewProps } from 'react-native';

jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const frame = (height: number) => () => ({ x: 0, y: 0, width: 375, height });
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: frame(812),
    measureFirstChildLayout: frame(812),
    measureItemLayout: frame(100),
  };
});

const Cell = ({ index, ...props }: ViewProps & { index: number }) => (
  <View {...props} testID={`cell-${index}`} />
);

const list = (data: string[]) => (
  <FlashList
    CellRendererComponent={Cell}
    data={data}
    renderItem={({ item }) => <Text>{item}</Text>}
  />
);

// These fail without our patches in patches/, unless an upgrade of FlashList made them unnecessary.
test('a layout event that arrives after its item was removed is ignored', async () => {
  await render(list(['apples', 'bananas', 'pears']));
  const { onLayout } = (await screen.findByTestId('cell-2')).props;

  await screen.rerender(list(['apples']));
  expect(screen.queryByText('pears')).toBeNull();

  const event = { nativeEvent: { layout: { x: 0, y: 200, width: 375, height: 100 } } };
  await act(async () => expect(() => onLayout(event)).not.toThrow());
});

test('items that are not mounted have the size that overrideItemLayout sets', async () => {
  const ref = createRef<FlashListRef<number>>();
  const setSize = (layout: { size?: number; span?: number }, size: number) => {
    layout.size = size;
  };
  const sizes = [...Array(50).fill(100), 40, 300];
  await render(
    <FlashList data={sizes} overrideItemLayout={setSize} ref={ref} renderItem={() => <View />} />,
  );
  await waitFor(() => expect(ref.current?.getLayout(51)).toMatchObject({ height: 300, y: 5040 }));
});
