import { render, screen } from '@testing-library/react-native';
import { documents } from 'lumtor-service/samples';
import { ZMLComponentType, type ZMLRoot } from 'lumtor-store-core';
import { clearTimers } from 'mobx-react-lite';
import { ZMLComponent } from '.';

const report = jest.spyOn(console, 'error').mockImplementation();
beforeEach(() => report.mockClear());
// mobx-react-lite keeps a 10 s timer to dispose the reactions of abandoned renders.
afterAll(clearTimers);

const read = (name: string) =>
  JSON.parse(JSON.stringify(documents[name as keyof typeof documents]('en')));

const show = (name: string) => {
  const { component, images }: ZMLRoot = read(name);
  // Presentation behaviours are tested in ZML.test.tsx.
  const { content = component } = component as { content?: typeof component };
  render(<ZMLComponent component={content as never} images={images} />);
};

/** Expects every text without markup to be on screen. */
const expectTexts = (name: string) => {
  const texts = plainTexts(name);
  expect(texts).not.toHaveLength(0);
  for (const text of texts) {
    const found = screen.queryAllByText(text, { exact: false }).length > 0;
    expect([text, found]).toEqual([text, text !== 'Never shown']);
  }
};

const plainTexts = (name: string): string[] =>
  Array.from(
    JSON.stringify(read(name)).matchAll(/"type":"RICH_TEXT","markdown":"([^"*_#[]+)"/g),
    ([, text = '']) => text,
  );

it('has a sample of every component', () => {
  const samples = JSON.stringify(Object.keys(documents).map(read));
  const missing = Object.values(ZMLComponentType).filter(
    (type) => !samples.includes(`"type":"${type}"`),
  );
  expect(missing).toEqual([]);
});

it.each(Object.keys(documents).filter((name) => name !== 'mistakes'))('renders %s', (name) => {
  show(name);
  expectTexts(name);
  expect(report).not.toHaveBeenCalled();
});

it('renders the valid parts of a malformed document, and reports the rest', () => {
  show('mistakes');
  expectTexts('mistakes');
  for (const type of ['PRICE', 'RICH_TEXT', 'STACK', 'ACCORDION', 'string', 'number']) {
    expect(String(report.mock.calls)).toContain(`Failed to render ZML component "${type}"`);
  }
  expect(({} as Record<string, unknown>).polluted).toBeUndefined();
});
