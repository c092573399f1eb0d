import { readFileSync } from 'node:fs';
import { join } from 'node:path';

/** Each root and each API of the bridge has its own section. */
const sections = readFileSync(join(__dirname, '../../docs/embedding.md'), 'utf8').split(/^### /m);

export const isDocumentedRoot = (name: string): boolean =>
  sections.some((section) => section.split('\n', 1)[0]?.includes(`\`${name}\``));

/** Takes the full name, such as "rov.evovovodore.coreapi.ern.api.event.onNativeReady". */
export const isDocumentedMessage = (fullName: string): boolean => {
  const [, , api, , , , message] = fullName.split('.');
  return sections.some(
    (section) => section.startsWith(`\`${api}\`\n`) && section.includes(`\n| \`${message}\` |`),
  );
};
