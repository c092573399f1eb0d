import { StyleSheet } from 'react-native';

/** Bounds the cache. Only a continuously changing style, such as an animated size, reaches it. */
const MAX_CACHED_STYLES = 1000;

/**
 * A style cache for components that render hundreds of times with a few distinct styles. On web a
 * registered style becomes CSS classes; on phones its stable identity skips the prop diff.
 */
export const createSharedStyles = <Style extends object>() => {
  const styles = new Map<string, Style>();
  return {
    get: (key: string) => styles.get(key),
    add(key: string, style: Style): Style {
      if (styles.size >= MAX_CACHED_STYLES) return style;
      const shared = StyleSheet.create<{ style: Style }>({ style }).style;
      styles.set(key, shared);
      return shared;
    },
  };
};
