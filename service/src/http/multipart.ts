/** One part of a form upload. */
export interface Part {
  name: string;
  filename?: string;
  type: string;
  data: Buffer;
}

/** A multipart/form-data body. Its JSON form has the size of each part instead of its content. */
export class Upload {
  readonly parts: Part[];

  constructor(contentType: string, body: Buffer) {
    this.parts = parseParts(contentType, body);
  }

  toJSON() {
    return this.parts.map(({ data, ...part }) => ({ ...part, size: data.length }));
  }
}

/** A malformed body yields no parts. */
function parseParts(contentType: string, body: Buffer): Part[] {
  const boundary = /boundary=(?:"([^"]+)"|([^;\s]+))/i.exec(contentType);
  if (!boundary) return [];
  const delimiter = Buffer.from(`--${boundary[1] ?? boundary[2]}`);
  const parts: Part[] = [];
  let start = body.indexOf(delimiter);
  while (start >= 0) {
    const end = body.indexOf(delimiter, start + delimiter.length);
    if (end < 0) break;
    // Between two delimiters: line break, headers, blank line, data, line break.
    const section = body.subarray(start + delimiter.length + 2, end - 2);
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
