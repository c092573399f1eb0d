// Writes the mini-apps' Lottie files: `node scripts/animations/build.mjs`.
import { writeFileSync } from 'node:fs';
import * as delivery from './delivery.mjs';
import * as onboarding from './onboarding.mjs';
import { emailHeader } from './profile.mjs';
import { welcome } from './welcome.mjs';

/**
 * Resolved from this script's own location, so the working directory doesn't matter. The trailing
 * slash is needed: without it, `new URL(name, folder)` would replace `animations` instead of
 * adding to it.
 */
const folder = new URL('../../modules/store-entry-miniapp/src/assets/animations/', import.meta.url);

/**
 * The key becomes the file name and the value must be a function that returns the document.
 */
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

// Each export becomes a file, such as `runnerConfetti.json`, so a helper exported from there would
// be called and written too.
for (const [name, create] of Object.entries(delivery)) {
  writeFileSync(
    new URL(`../../modules/store-delivery-miniapp/src/assets/${name}.json`, import.meta.url),
    `${JSON.stringify(create())}\n`,
  );
}
