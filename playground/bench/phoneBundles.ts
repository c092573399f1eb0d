/*
 * Builds the release bundles for both platforms, starts them through a second script, and turns
 * file sizes and the script's output into rows. The build has to come first, since the start-up
 * script runs with `--skip-bundle`.
 */
import { execFile } from 'node:child_process';
import { statSync } from 'node:fs';
import { promisify } from 'node:util';
import type { Row } from './rows';

const BYTECODE_BUDGET_MB = 9;
const MODULE_BUDGET = 600;

const bytecodeFiles = {
  android: 'dist/android/index.android.bundle',
  ios: 'dist/ios/main.jsbundle',
};

const runNode = (...args: string[]) => promisify(execFile)(process.execPath, args);

/** Builds the release bundles, and starts each in the phone check's runtime. */
export const measurePhoneBundles = async (): Promise<Row[]> => {
  // Not caught, unlike the script below: a failed build ends the whole measurement.
  await runNode('scripts/bundle.mjs');
  // A start-up over its budget fails the check, which still prints the count.
  const { stdout } = await runNode(
    ...['--import', 'tsx', 'phone-check/main.ts', '--skip-bundle', '--start-up'],
  ).catch((failure: { stdout: string }) => failure);

  return Object.entries(bytecodeFiles).flatMap(([platform, file]) => {
    const megabytes = statSync(file).size / 1e6;
    // For `ios start-up: 412 of 1893 modules` this yields '412' and '1893', and 412 is within the
    // budget of 600. Without such a line both are undefined, and the output is thrown as the
    // error.
    const [, evaluated, all] = stdout.match(`${platform} start-up: (\\d+) of (\\d+) modules`) ?? [];
    if (!evaluated) throw new Error(`The ${platform} bundle did not start:\n${stdout}`);
    return [
      {
        figure: `${platform}: modules evaluated at start`,
        measured: `${evaluated} of ${all}`,
        target: `< ${MODULE_BUDGET}`,
        isMet: Number(evaluated) < MODULE_BUDGET,
      },
      {
        figure: `${platform}: bytecode`,
        measured: `${megabytes.toFixed(2)} MB`,
        target: `< ${BYTECODE_BUDGET_MB} MB`,
        isMet: megabytes < BYTECODE_BUDGET_MB,
      },
    ];
  });
};
