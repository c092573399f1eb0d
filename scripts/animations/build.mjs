// Writes the entry mini-app's Lottie files: `node scripts/animations/build.mjs`.
import { writeFileSync } from 'node:fs';
import * as onboarding from './onboarding.mjs';
import { welcome } from './welcome.mjs';

const folder = new URL('../../modules/store-entry-miniapp/src/assets/animations/', import.meta.url);

const animations = {
  ...onboarding,
  welcome: () => welcome('none'),
  welcomeChristmas: () => welcome('christmas'),
  welcomeEaster: () => welcome('easter'),
};

for (const [name, create] of Object.entries(animations)) {
  writeFileSync(new URL(`${name}.json`, folder), `${JSON.stringify(create())}\n`);
}
