import { Color, colorWithOpacity } from 'lumtor-store-design-system';
import { StyleSheet } from 'react-native';

export const PIN_WIDTH = 40;
export const PIN_HEIGHT = 32.5;

/** Where the maps open for an address without coordinates. */
export const NO_COORDINATES = { latitude: 0, longitude: 0 };

export const mapStyles = StyleSheet.create({
  floatingCard: {
    backgroundColor: Color.White,
    borderRadius: 8,
    boxShadow: `0 4px 8px ${colorWithOpacity(Color.Black, 0.12)}`,
    position: 'absolute',
  },
  pin: { height: PIN_HEIGHT, tintColor: Color.Green1, width: PIN_WIDTH },
});
