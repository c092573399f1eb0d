// Writes the mini-apps' Lottie files: `node scripts/animations/build.mjs`.
import { writeFileSync } from 'node:fs';
import * as onboarding from './onboarding.mjs';
import { emailHeader } from './profile.mjs';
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

writeFileSync(
  new URL('../../modules/store-profile-miniapp/src/assets/emailHeader.json', import.meta.url),
  `${JSON.stringify(emailHeader())}\n`,
);
