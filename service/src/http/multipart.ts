/** One part of a form upload. */
export interface Part {
  name: string;
  filename?: string;
  type: string;
  data: Buffer;
}

/** The body of a form upload; written as JSON it tells sizes in place of contents. */
export class Upload {
  readonly parts: Part[];

  constructor(contentType: string, body: Buffer) {
    this.parts = readParts(contentType, body);
  }

  toJSON() {
    return this.parts.map(({ data, ...part }) => ({ ...part, size: data.length }));
  }
}

/** Takes the body apart; one that breaks the format gives no parts. */
function readParts(contentType: string, body: Buffer): Part[] {
  const boundary = /boundary=(?:"([^"]+)"|([^;\s]+))/i.exec(contentType);
  if (!boundary) return [];
  const mark = Buffer.from(`--${boundary[1] ?? boundary[2]}`);
  const parts: Part[] = [];
  let start = body.indexOf(mark);
  while (start >= 0) {
    const end = body.indexOf(mark, start + mark.length);
    if (end < 0) break;
    // Between two marks: line break, headers, blank line, data, line break.
    const section = body.subarray(start + mark.length + 2, end - 2);
    const blank = section.indexOf('\r\n\r\n');
    const head = section.subarray(0, Math.max(blank, 0)).toString();
    const name = /[;\s]name="([^"]*)"/i.exec(head)?.[1];
    if (name !== undefined) {
      parts.push({
        name,
        filename: /filename="([^"]*)"/i.exec(head)?.[1],
        type: /^content-type:\s*(\S+)/im.exec(head)?.[1] ?? 'text/plain',
        data: section.subarray(blank + 4),
      });
    }
    start = end;
  }
  return parts;
}
