import { convertKeysToCamelCase, isRecord, reportError, type ZMLRoot } from 'lumtor-store-core';

/** Fields whose keys are ids, which must keep their spelling. */
const idMaps = ['actions', 'images', 'presets', 'sellingUnits'];

/** `ZML` validates the version and each component itself. */
const isDocument = (value: unknown): value is ZMLRoot => isRecord(value);

const parseJson = (json: string): unknown => {
  try {
    return convertKeysToCamelCase(JSON.parse(json) as unknown, idMaps);
  } catch (error) {
    reportError(error, 'Invalid ZML document');
    return undefined;
  }
};

/** The host passes a camelCase object, or a JSON string with snake_case keys. */
export const parseDocument = (zml: unknown): ZMLRoot | undefined => {
  const document = typeof zml === 'string' ? parseJson(zml) : zml;
  return isDocument(document) ? document : undefined;
};
