interface ZMLTransform {
  /** "bold", "italic" or "color"; others are ignored. */
  type: string;
  /** Inclusive range, in code points. */
  start: number;
  end: number;
  /** A theme colour's name or a colour value. */
  color?: string;
}

const getMarker = ({ type, color }: ZMLTransform): string | undefined => {
  if (type === 'bold') return '**';
  if (type === 'italic') return '*';
  return type === 'color' ? `#(${color})` : undefined;
};

interface Span {
  marker: string;
  start: number;
  end: number;
}

/** The markers that apply to one character, each with its end. The last colour wins. */
const markersAt = (spans: Span[], position: number): Map<string, number> => {
  const markers = new Map<string, number>();
  let color: Span | undefined;
  for (const span of spans) {
    if (position < span.start || position > span.end) continue;
    if (span.marker.startsWith('#')) color = span;
    else markers.set(span.marker, Math.max(span.end, markers.get(span.marker) ?? 0));
  }
  if (color) markers.set(color.marker, color.end);
  return markers;
};

/** Turns formatting ranges into rich text markup. */
export const applyZmlTransform = (text: string, transforms: readonly ZMLTransform[]): string => {
  const characters = Array.from(text);
  const spans = transforms.flatMap((transform): Span[] => {
    const marker = getMarker(transform);
    const { start, end } = transform;
    return marker && start in characters && end >= start ? [{ marker, start, end }] : [];
  });

  // Ranges may overlap but markup must nest, so inner markers are closed and reopened.
  const open: string[] = [];
  let result = '';
  for (const [position, character] of [...characters, ''].entries()) {
    const wanted = position < characters.length ? markersAt(spans, position) : new Map();
    while (open.some((marker) => !wanted.has(marker))) result += open.pop();
    const opened = [...wanted.keys()]
      .filter((marker) => !open.includes(marker))
      .sort((one, other) => wanted.get(other) - wanted.get(one));
    open.push(...opened);
    result += opened.join('') + character;
  }
  return result;
};

/** Strips colour, underline and bold markup, for accessibility labels and plain text. */
export const removeMarkdownTags = (text: string): string =>
  text
    .replace(/#\(\S{0,64}?\)/g, '')
    .replaceAll('__', '')
    .replaceAll('**', '');
