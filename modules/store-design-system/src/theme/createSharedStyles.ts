import { StyleSheet } from 'react-native';

/** Far more than the screens have; only a size that changes all the time gets there. */
const most = 1000;

/**
 * Screens draw hundreds of views of a few looks. Each look's style is made and registered once:
 * in the browser it becomes classes, and on phones a view drawn again has nothing to compare.
 */
export const createSharedStyles = <Style extends object>() => {
  const styles = new Map<string, Style>();
  return {
    get: (look: string) => styles.get(look),
    add(look: string, style: Style): Style {
      if (styles.size >= most) return style;
      const shared = StyleSheet.create<{ style: Style }>({ style }).style;
      styles.set(look, shared);
      return shared;
    },
  };
};
