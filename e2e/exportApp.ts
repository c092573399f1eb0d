import { execFileSync } from 'node:child_process';

/** Set `WEB_DIR` to test an existing web export instead of making a new one. */
export const webDir = process.env.WEB_DIR ?? 'dist/web';

/** Browser tests run against a production export, not the development server. */
export default function exportApp() {
  if (process.env.WEB_DIR) return;
  execFileSync('npx', ['expo', 'export', '-p', 'web', '--output-dir', webDir], {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
  });
}
