import { convertKeysToCamelCase, isRecord, type ZMLRoot } from 'lumtor-store-core';

/** Their keys are ids and names that the document refers to. */
const maps = ['actions', 'images', 'presets', 'sellingUnits'];

/** `ZML` itself looks at the version and at every component. */
const isDocument = (value: unknown): value is ZMLRoot => isRecord(value);

const parse = (text: string): unknown => {
  try {
    return convertKeysToCamelCase(JSON.parse(text) as unknown, maps);
  } catch (reason) {
    console.error('The host sent a document that cannot be read:', reason);
    return undefined;
  }
};

/** The host sends a record, or JSON text whose field names are in snake_case. */
export const readDocument = (zml: unknown): ZMLRoot | undefined => {
  const document = typeof zml === 'string' ? parse(zml) : zml;
  return isDocument(document) ? document : undefined;
};
