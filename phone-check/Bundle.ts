import { readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { join } from 'node:path';
import { Script } from 'node:vm';
import type { Platform } from './runtime/device';

const maxStackFrames = 5;

/** The release JavaScript of one platform, as scripts/bundle.mjs writes it. */
export class Bundle {
  readonly script: Script;
  /** Relative to the project root, in the order in which the script defines them. */
  readonly moduleFiles: string[];
  private readonly payload;
  private sourceMap?: SourceMap;

  constructor(
    readonly platform: Platform,
    dir: string,
  ) {
    const file = join(dir, `${platform}.js`);
    const code = readFileSync(file, 'utf8');
    this.script = new Script(code, { filename: 'bundle' });
    this.payload = JSON.parse(readFileSync(`${file}.map`, 'utf8'));
    // The source map lists Metro's polyfills first, then the modules.
    const sources: string[] = this.payload.sources;
    const moduleCount = code.match(/^__d\(/gm)?.length ?? 0;
    this.moduleFiles = sources.slice(-moduleCount).map((source) => source.replace(/^\//, ''));
  }

  findModule(pattern: RegExp): string {
    const file = this.moduleFiles.find((candidate) => pattern.test(candidate));
    if (!file) throw new Error(`No module of the bundle matches ${pattern}`);
    return file;
  }

  /** The message, and the top of the stack in terms of source files. */
  describeError(error: unknown): string {
    const { message = error, stack = '' } = Object(error) as Partial<Error>;
    const frames = [...String(stack).matchAll(/\bbundle:(\d+):(\d+)/g)].map(([, line, column]) =>
      this.locate(Number(line), Number(column)),
    );
    const ownFrames = frames.filter((frame) => !frame.startsWith('node_modules/'));
    const shown = [...new Set([...frames.slice(0, 2), ...ownFrames])].slice(0, maxStackFrames);
    // A worklet is evaluated from a string, so its frames have only a name, which holds its file's.
    const worklets = [...String(stack).matchAll(/at (?:\w+\.)?(\w+_\w+\d+) \(eval/g)]
      .map(([, name]) => `worklet ${name}`)
      .slice(0, 2);
    const [summary] = String(message).split('\n');
    return [summary, ...worklets, ...shown].join('\n    at ');
  }

  private locate(line: number, column: number): string {
    this.sourceMap ??= new SourceMap(this.payload);
    const entry = this.sourceMap.findEntry(line - 1, column - 1);
    if (!('originalSource' in entry)) return `bundle:${line}`;
    return `${entry.originalSource.replace(/^\//, '')}:${entry.originalLine + 1}`;
  }
}
