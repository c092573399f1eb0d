import { execFileSync } from 'node:child_process';

/** The browser tests see what a build gives, not what a development server makes of it. */
export default function exportApp() {
  if (process.env.KEEP_WEB) return;
  execFileSync('npx', ['expo', 'export', '-p', 'web', '--output-dir', 'dist/web'], {
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
  });
}
