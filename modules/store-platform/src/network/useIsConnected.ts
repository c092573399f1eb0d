import { useNetworkState } from 'expo-network';

/** False while the state is unknown, which it is for a moment after mounting. */
export const useIsConnected = (): boolean => useNetworkState().isConnected === true;
