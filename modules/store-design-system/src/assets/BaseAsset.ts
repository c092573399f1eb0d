/** A lookup over a map. A key that the map lacks gives nothing. */
export const BaseAsset = <Map extends object>(map: Map) => {
  function lookUp<Key extends keyof Map>(key: Key): Map[Key];
  function lookUp(key: string): Map[keyof Map] | undefined;
  function lookUp(key: string) {
    // Keys come from the server: "constructor" must not find what every object inherits.
    return Object.hasOwn(map, key) ? map[key as keyof Map] : undefined;
  }
  return lookUp;
};
