/*
 * Keeps the documentation in step with the sandbox: a method, function, reserved name or limit
 * that is added in code fails here until docs/pages.md has it.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { createBlockedNames, createPageFunctions } from './pageFunctions';
import { limits } from './sandbox/limits';
import { methods } from './sandbox/methods';

const docs = readFileSync(join(__dirname, '../../../../docs/pages.md'), 'utf8');

it.each(Object.entries(methods))('docs/pages.md lists the methods of %s', (type, table) => {
  // Captures the second cell of the type's table row, which must hold the sorted names exactly.
  const row = new RegExp(`^\\| ${type} \\| (.*) \\|$`, 'm').exec(docs)?.[1];
  expect(row).toBe(
    Object.keys(table)
      .sort()
      .map((name) => `\`${name}\``)
      .join(' '),
  );
});

it('docs/pages.md names all functions, reserved names and limits', () => {
  const functions = { ...createPageFunctions({} as never), ...createBlockedNames() };
  // Only the opening backtick is matched, so a parameter list may follow the name.
  expect(Object.keys(functions).filter((name) => !docs.includes(`\`${name}`))).toEqual([]);
  const numbers = Object.values(limits).map((limit) => limit.toLocaleString('en'));
  expect(numbers.filter((number) => !docs.includes(` ${number} `))).toEqual([]);
});
