/*
 * Starts the service from command-line flags and prints its base URL; a failed start prints its
 * message and sets exit code 1.
 */
import { parseArgs } from 'node:util';
import { startService } from './index';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '4010' },
    host: { type: 'string', default: '127.0.0.1' },
    web: { type: 'string' },
  },
});

startService({ port: Number(values.port), host: values.host, web: values.web }).then(
  ({ url }) => console.log(url),
  (error: Error) => {
    console.error(error.message);
    process.exitCode = 1;
  },
);
