import { execFileSync } from 'node:child_process';
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { codegenConfig } from '../package.json';

const outputDir = mkdtempSync(join(tmpdir(), 'codegen-'));
afterAll(() => rmSync(outputDir, { recursive: true }));

const runScript = (script: string, args: string[]) =>
  execFileSync(process.execPath, [require.resolve(script), ...args]);

/** Runs the two scripts that React Native's Gradle plugin runs, and reads one generated file. */
const generate = (platform: string, fileName: string) => {
  const schema = join(outputDir, `${platform}.json`);
  runScript('@react-native/codegen/lib/cli/combine/combine-js-to-schema-cli.js', [
    ...['--platform', platform, schema],
    join(__dirname, '..', codegenConfig.jsSrcsDir),
  ]);
  runScript('react-native/scripts/generate-specs-cli.js', [
    ...['--platform', platform, '--schemaPath', schema, '--outputDir', outputDir],
    ...['--libraryName', codegenConfig.name, '--libraryType', codegenConfig.type],
    ...['--javaPackageName', codegenConfig.android.javaPackageName],
  ]);
  const files = readdirSync(outputDir, { recursive: true, encoding: 'utf8' });
  const file = files.find((path) => path.endsWith(fileName)) ?? fileName;
  return readFileSync(join(outputDir, file), 'utf8');
};

// The signatures are the ones that docs/embedding.md tells the host to implement.
it.each([
  [
    'android',
    'NativeLumtorMessageBridgeSpec.java',
    [
      'package com.lumtor.bridge;',
      'NAME = "LumtorMessageBridge"',
      'public abstract void post(String message);',
      'void emitOnMessage(String value)',
    ],
  ],
  [
    'ios',
    'LumtorSpecs.h',
    [
      '@protocol NativeLumtorMessageBridgeSpec',
      '@interface NativeLumtorMessageBridgeSpecBase',
      'NativeLumtorMessageBridgeSpecJSI',
      '- (void)post:(NSString *)message;',
      '- (void)emitOnMessage:(NSString *)value;',
    ],
  ],
])("React Native's codegen generates the bridge module for %s", (platform, file, signatures) => {
  const source = generate(platform, file).replace(/ *_Nonnull/g, '');
  for (const signature of signatures) expect(source).toContain(signature);
});
