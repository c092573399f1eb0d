import { execFileSync } from 'node:child_process';

/** Set `WEB_DIR` to test an existing web export instead of making a new one. */
export const webDir = process.env.WEB_DIR ?? 'dist/web';

/** Browser tests run against a production export, not the development server. */
export default function exportApp() {
  if (process.env.WEB_DIR) return;
  execFileSync('node', ['scripts/exportWeb.mjs', webDir], {
    stdio: ['ignore', 'ignore', 'inherit'],
  });
}
