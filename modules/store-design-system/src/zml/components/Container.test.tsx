/*
 * Checks two sides of the container's style: what each prop is mapped to, and when the cached
 * style object is used again. The second matters because a prop that the cache key left out would
 * give a view the style of another.
 */
import { render, screen } from '@testing-library/react-native';
import { Platform, StyleSheet } from 'react-native';
import { Container, type ContainerProps } from './Container';

/**
 * Style props that were not given are present as undefined, so they are dropped before the
 * comparison.
 */
const styleOf = (props: ContainerProps) => {
  render(<Container {...props} />);
  const style: object = StyleSheet.flatten(screen.root.props.style);
  return Object.fromEntries(Object.entries(style).filter(([, value]) => value !== undefined));
};

const shadow = { color: 'BLACK', elevation: 3, opacity: 0.2, radius: 4 };

it.each<[string, ContainerProps, object]>([
  ['no props', {}, {}],
  ['a radius of 0', { borderRadius: 0, width: '50%' }, { width: '50%' }],
  [
    'two corners',
    { borderRadius: { topLeft: 8, topRight: 8 } },
    { borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  ],
  ['padding', { padding: { left: 4 } }, { paddingLeft: 4 }],
  [
    'an absolute position',
    { absolutePosition: { bottom: 0 } },
    { bottom: 0, position: 'absolute' },
  ],
  ['a null position', { absolutePosition: null, opacity: 0.5 }, { opacity: 0.5 }],
  [
    'a shadow',
    { shadow },
    {
      shadowColor: '#000000',
      shadowOffset: { height: 0, width: 0 },
      shadowOpacity: 0.2,
      shadowRadius: 4,
    },
  ],
])('maps %s to its style', (_case, props, style) => {
  // The expected shadow is the iOS one, without the elevation that was passed in.
  expect(Platform.OS).toBe('ios');
  expect(styleOf(props)).toEqual(style);
});

it('reuses the style object for equal props only', () => {
  // Builds new nested objects on each call, so the same style can come back only if props are
  // compared by content.
  const props = (): ContainerProps => ({
    absolutePosition: { top: 1 },
    borderRadius: { topLeft: 2 },
    padding: { top: 3 },
    shadow: { ...shadow, offset: { height: 1 } },
  });
  const { rerender } = render(<Container {...props()} />);
  const { style } = screen.root.props;
  rerender(<Container {...props()} />);
  expect(screen.root.props.style).toBe(style);
  // Each entry changes one part of the key. The nested ones move a value to another side, such as
  // top 1 to left 1, which a key without fixed places would miss.
  const changes: ContainerProps[] = [
    { absolutePosition: { left: 1 } },
    { borderRadius: 2 },
    { padding: { bottom: 3 } },
    { shadow: { ...shadow, offset: { width: 1 } } },
    { height: 1 },
    { overflow: 'hidden' },
  ];
  for (const change of changes) {
    rerender(<Container {...props()} {...change} />);
    expect(screen.root.props.style).not.toEqual(style);
  }
});
