// Builders for markup (ZML) documents.

/** A component in wire format. */
export interface Model {
  type: string;
  [field: string]: unknown;
}

type Fields = Record<string, unknown>;

export const column = (children: Model[], fields: Fields = {}): Model => ({
  type: 'STACK',
  axis: 'VERTICAL',
  children,
  ...fields,
});

export const row = (children: Model[], fields: Fields = {}): Model => ({
  type: 'STACK',
  axis: 'HORIZONTAL',
  alignment: 'CENTER',
  children,
  ...fields,
});

export const text = (markdown: string, textType?: string, fields: Fields = {}): Model => ({
  type: 'RICH_TEXT',
  markdown,
  textType,
  ...fields,
});

/** A RICH_TEXT has no role of its own. */
export const headingText = (title: string, textType: string, fields: Fields = {}): Model =>
  box(text(title, textType, fields), {
    accessible: true,
    accessibilityLabel: title,
    accessibilityRole: 'header',
  });

export const box = (child: Model | undefined, fields: Fields = {}): Model => ({
  type: 'CONTAINER',
  child,
  ...fields,
});

export const icon = (iconKey: string, size = 24, fields: Fields = {}): Model => ({
  type: 'ICON',
  iconKey,
  height: size,
  width: size,
  ...fields,
});

export const sides = (horizontal: number, vertical = horizontal) => ({
  bottom: vertical,
  left: horizontal,
  right: horizontal,
  top: vertical,
});

export const open = (target: string) => ({ actionType: 'OPEN', target });

export const grey = (markdown: string) => `#(GREY3)${markdown}#(GREY3)`;

/** A full-height white page with a title. */
export const page = (title: string, lines: Model[], fields: Fields = {}): Model =>
  column([text(title, 'HEADER2'), ...lines], {
    backgroundColor: 'WHITE',
    height: '100%',
    padding: sides(16, 24),
    spacing: 24,
    width: '100%',
    ...fields,
  });

/** A page that shows the variants of one component, each under its caption. */
export const variants = (title: string, examples: Record<string, Model>): Document =>
  document(
    page(
      title,
      Object.entries(examples).map(([name, example]) =>
        // Without the container, the stack would shrink on a small screen and overlap the next one.
        box(column([text(grey(name), 'CAPTION1'), example], { alignment: 'FILL', spacing: 8 }), {
          width: '100%',
        }),
      ),
    ),
  );

export interface Document {
  zmlVersion: string;
  component: Model;
  images?: Record<string, string>;
}

export const document = (component: Model, images?: Record<string, string>): Document => ({
  zmlVersion: '0.9.0',
  component,
  ...(images && { images }),
});
