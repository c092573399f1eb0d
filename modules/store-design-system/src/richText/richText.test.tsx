/*
 * Renders `RichText` and `Markdown` and compares what appears on screen, not the parsed runs.
 * `pieces` walks the rendered tree and turns each string into its text plus the style it inherits,
 * so a table row can state markup and outcome side by side. Further tests press links to see which
 * handler answers, and read the style of the outer block.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { FontWeight, linkOpener } from 'lumtor-store-core';
import { StyleSheet, type TextStyle } from 'react-native';
import { Color } from '../theme';
import { Markdown, type MarkdownOnLinkPressConfig, RichText } from '.';

/**
 * Stands in for opening a link, so nothing leaves the test. `mockClear` drops the recorded calls
 * but keeps the resolved value.
 */
const open = jest.spyOn(linkOpener, 'open').mockResolvedValue();
beforeEach(() => open.mockClear());

/**
 * The string is added for the recursion: children of a rendered node may be plain text.
 */
type Rendered = ReturnType<typeof screen.toJSON> | string;

/** Each piece of text with its effective style. */
const pieces = (rendered: Rendered, inherited: TextStyle = {}): string[] => {
  if (!rendered) return [];
  if (Array.isArray(rendered)) return rendered.flatMap((one) => pieces(one, inherited));
  if (typeof rendered === 'string') {
    // Grey5, the default text colour, is left out, so only deviations show. The order is fixed:
    // colour, bold, italic, underline. Expected strings must follow it, as in `drei <bold
    // italic>`.
    const styles = [
      inherited.color !== Color.Grey5 && inherited.color,
      inherited.fontFamily === 'Inter-Bold' && 'bold',
      inherited.fontStyle === 'italic' && 'italic',
      inherited.textDecorationLine,
    ].filter(Boolean);
    return [styles.length ? `${rendered} <${styles.join(' ')}>` : rendered];
  }
  // Nested texts inherit, so the inner style is laid over the outer one and passed down. An inner
  // colour replaces the outer, while an outer bold stays.
  const style = { ...inherited, ...StyleSheet.flatten(rendered.props.style) };
  return (rendered.children ?? []).flatMap((child) => pieces(child, style));
};

const renderPieces = (markdown: string) =>
  pieces(render(<RichText markdown={markdown} />).toJSON());

describe('markup', () => {
  const { Green1, Grey3, Grey4, Red1 } = Color;
  // Known names such as RED1 become theme colours; PINK and literal colours are expected
  // unchanged. Where markers overlap, the span that opens first wins: in `**a __b** c__` the bold
  // ends at its own marker, which leaves both underline markers as text. In `__a___` the last two
  // underscores close, so one stays inside.
  it.each([
    ['Willkommen bei #(RED1)Lumtor#(RED1)!', ['Willkommen bei ', `Lumtor <${Red1}>`, '!']],
    ['Du bist #(GREEN1)**12**#(GREEN1) Plätze', ['Du bist ', `12 <${Green1} bold>`, ' Plätze']],
    [
      '#(GREY3)Es gelten die#(GREY3) __#(GREY4)[AGB](https://x)#(GREY4)__',
      [`Es gelten die <${Grey3}>`, ' ', `AGB <${Grey4} underline>`],
    ],
    [
      '*eins* _zwei_ **_drei_**',
      ['eins <italic>', ' ', 'zwei <italic>', ' ', 'drei <bold italic>'],
    ],
    ['#(RED1)a#(RED1) b #(RED1)c#(RED1)', [`a <${Red1}>`, ' b ', `c <${Red1}>`]],
    ['#(RED1)a #(GREY4)b#(GREY4) c#(RED1)', [`a  <${Red1}>`, `b <${Grey4}>`, ` c <${Red1}>`]],
    ['#(#e1171e)x#(#e1171e)', ['x <#e1171e>']],
    ['#(rgb(1,2,3))x#(rgb(1,2,3))', ['x <rgb(1,2,3)>']],
    ['#(PINK)x#(PINK)', ['x <PINK>']],
    ['#(RED1)a\\#(RED1)b#(RED1)', [`a#(RED1)b <${Red1}>`]],
    // The same span twice must not be read as one span around the text between them.
    ['#(RED1)1#(RED1) von #(RED1)1#(RED1)', [`1 <${Red1}>`, ' von ', `1 <${Red1}>`]],
    ['#(RED1)(1)#(RED1) von #(RED1)(1)#(RED1)', [`(1) <${Red1}>`, ' von ', `(1) <${Red1}>`]],
    ['__a___', ['a_ <underline>']],
    ['__a__b__', ['a <underline>', 'b__']],
    ['**a __b** c__', ['a __b <bold>', ' c__']],
    ['**a\nb**\nc', ['a\nb <bold>', '\nc']],
    ['5 \\* 3 = 15', ['5 * 3 = 15']],
  ])('%s', (markdown, expected) => {
    expect(renderPieces(markdown)).toEqual(expected);
  });

  it.each([
    '#(RED1)abc',
    '#(RED1)#(RED1)',
    '**abc',
    '5 * 3 * 2',
    'item_id_2',
    'https://lumtor.example/a_b und info@lumtor.example',
    '`a` ~~b~~ <c> ![d] [e] 1. f\n\n# g',
  ])('%s stays plain', (markdown) => {
    // Expects one piece equal to the input, so nothing is dropped or split off. A colour span
    // needs content, a star before a space opens nothing, an underscore inside a word is literal,
    // and a bracketed label needs a target right after it.
    expect(renderPieces(markdown)).toEqual([markdown]);
  });
});

describe('links', () => {
  const onLinkPress = jest.fn();
  const configured = jest.fn();
  beforeEach(() => jest.clearAllMocks());

  // The columns after the name are the config, whether the `onLinkPress` prop is passed, and the
  // one mock that must be called. The last row passes the prop too, yet expects the default
  // opener.
  it.each<[string, MarkdownOnLinkPressConfig | undefined, boolean, unknown]>([
    ['opens the target by default', undefined, false, open],
    ['calls the onLinkPress prop', undefined, true, onLinkPress],
    [
      "prefers the config's handler",
      { type: 'DYNAMIC', onLinkPress: configured },
      true,
      configured,
    ],
    ['opens the target of static links', { type: 'STATIC' }, true, open],
  ])('%s', (_, config, hasProperty, called) => {
    render(
      <RichText
        markdown="Alles **[Weitere](action://more)** hier"
        markdownOnLinkPressConfig={config}
        onLinkPress={hasProperty ? onLinkPress : undefined}
      />,
    );
    // Bold and link merge into a single `Text` in `flatten`, which must still carry the link role
    // and its name.
    fireEvent.press(screen.getByRole('link', { name: 'Weitere' }));
    expect(called).toHaveBeenCalledWith('action://more');
    // Exactly one handler may run, and only once; a fallback firing as well would fail here.
    for (const other of [open, onLinkPress, configured]) {
      expect(other).toHaveBeenCalledTimes(other === called ? 1 : 0);
    }
  });
});

describe('RichText', () => {
  // A function, because the style must be read anew after each `rerender`.
  const blockStyle = () => StyleSheet.flatten(screen.getByTestId('block').props.style);

  it('defaults to shrinkable body text', () => {
    render(<RichText markdown="a" testID="block" />);
    expect(blockStyle()).toMatchObject({ color: Color.Grey5, flexShrink: 1, fontSize: 16 });
  });

  it('applies textAttributes, which textType overrides', () => {
    const red = { color: Color.Red1, size: 30, weight: FontWeight.Bold };
    const { rerender } = render(<RichText markdown="a" testID="block" textAttributes={red} />);
    expect(blockStyle()).toMatchObject({ color: Color.Red1, fontSize: 30 });
    rerender(
      <RichText
        flexShrink={0}
        markdown="a"
        testID="block"
        textAlignment="END"
        textAttributes={red}
        textType="CAPTION1"
      />,
    );
    // The same `red` is still passed, but `textType` makes `createStyle` ignore it, so colour and
    // size come from the caption type.
    expect(blockStyle()).toMatchObject({
      color: Color.Grey5,
      flexShrink: 0,
      fontSize: 12,
      textAlign: 'right',
    });
  });

  it('keeps the body text size when textAttributes has only a colour', () => {
    // The missing size is filled in from `TextType.Body1`, which gives 16.
    render(<RichText markdown="a" testID="block" textAttributes={{ color: Color.Red1 }} />);
    expect(blockStyle()).toMatchObject({ color: Color.Red1, fontSize: 16, letterSpacing: -0.18 });
  });

  it('renders its children after the markup, or alone', () => {
    const child = <RichText markdown="b" />;
    const { rerender, toJSON } = render(<RichText markdown="**a**">{child}</RichText>);
    expect(pieces(toJSON())).toEqual(['a <bold>', 'b']);
    // Empty markup must not leave an empty piece before the child.
    rerender(<RichText markdown="">{child}</RichText>);
    expect(pieces(toJSON())).toEqual(['b']);
  });
});

it('Markdown renders runs without a wrapping Text', () => {
  const { toJSON } = render(<Markdown markdown="Land: #(GREEN1)Deutschland#(GREEN1)" />);
  // `toJSON` gives an array only for several top-level nodes: here a bare string and one coloured
  // `Text`. A wrapper would make it a single object.
  expect(toJSON()).toHaveLength(2);
  expect(pieces(toJSON())).toEqual(['Land: ', `Deutschland <${Color.Green1}>`]);
});
