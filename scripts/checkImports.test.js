const { spawnSync } = require('node:child_process');
const { mkdirSync, mkdtempSync, rmSync, writeFileSync } = require('node:fs');
const { tmpdir } = require('node:os');
const { dirname, join } = require('node:path');

const check = (files) => {
  const root = mkdtempSync(join(tmpdir(), 'imports-'));
  for (const [file, content] of Object.entries(files)) {
    mkdirSync(dirname(join(root, file)), { recursive: true });
    writeFileSync(join(root, file), content);
  }
  const result = spawnSync('node', [join(__dirname, 'checkImports.mjs'), root], {
    encoding: 'utf8',
  });
  rmSync(root, { recursive: true });
  return result;
};

const core = 'modules/store-core/src/a.ts';
const miniApp = 'modules/store-basket-miniapp/src/a.tsx';

it.each([
  [miniApp, "import { a } from '../../store-core/src/a';", 'package boundary'],
  [miniApp, "export { a } from 'lumtor-store-core/src/a';", 'index'],
  [miniApp, "const a = () => import('lumtor-store-shopping-miniapp');", 'ranks'],
  [core, "const a = require('lumtor-service');", 'ranks'],
  [core, "import type { A } from 'lumtor-store-design-system';", 'ranks'],
  [miniApp, "import 'lumtor-store-testing';", 'ranks'],
  ['host/src/a.ts', "import 'lumtor-store-core';", 'ranks'],
  ['entry/index.ts', "import 'lumtor-host';", 'ranks'],
  ['entry/index.web.ts', "import '../e2e/a';", 'tests'],
])('refuses in %s: %s', (file, source, reason) => {
  expect(check({ [file]: source })).toMatchObject({
    status: 1,
    stderr: expect.stringContaining(reason),
  });
});

it('refuses a platform twin that lacks an export of its sibling', () => {
  const { stderr } = check({
    [core]: 'export const open = 1; export function close() {} export type Link = string;',
    'modules/store-core/src/a.web.tsx': 'export const open = 2;',
  });
  expect(stderr.trim()).toBe(
    `modules/store-core/src/a.web.tsx: does not export close, which ${core} does`,
  );
});

it('accepts lower ranks, declared entry points, and the service in tests', () => {
  expect(
    check({
      [miniApp]: "import 'lumtor-store-core'; import './b';",
      'modules/store-core/src/a.test.ts': "import 'lumtor-service';",
      'service/package.json': '{ "exports": { "./samples": "./src/samples.ts" } }',
      'playground/a.ts': "import 'lumtor-service/samples';",
    }),
  ).toMatchObject({ status: 0, stderr: '' });
});
