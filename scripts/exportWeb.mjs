// Exports the app for the browser. Usage: node scripts/exportWeb.mjs <output directory>
import { offlineExpoEnv, run } from './run.mjs';

const args = ['export', '-p', 'web', '--output-dir', ...process.argv.slice(2, 3)];
if (!(await run('expo', args, offlineExpoEnv))) process.exit(1);
