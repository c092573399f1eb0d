import { useNavigationState } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Web only. @react-navigation/stack 7 sets `aria-hidden` on a covered card but leaves its tab stops.
 * No option reaches the view that holds both the header and the screen, so this finds it in the DOM.
 */
export const InertWhileCovered = ({ routeKey }: { routeKey: string }) => {
  const marker = useRef<View & HTMLElement>(null);
  const isCovered = useNavigationState(({ index, routes }) => routes[index]?.key !== routeKey);

  useEffect(() => {
    if (!isCovered) return;
    const card = marker.current?.closest('[aria-hidden="true"]');
    card?.setAttribute('inert', '');
    return () => card?.removeAttribute('inert');
  }, [isCovered]);

  return <View ref={marker} style={styles.marker} />;
};

const styles = StyleSheet.create({ marker: { display: 'none' } });
