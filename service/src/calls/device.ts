import { text } from '../http/shape';

/** The fields by which an installation names itself. */
export const device = {
  client_id: text,
  client_version: text,
  device_id: text,
  device_name: text,
};
