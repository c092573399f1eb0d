/*
 * Renders one product with its picture, its price and the buttons that change its quantity in the
 * cart. A press goes to `changeCart`, which updates the cart store, and the row takes its quantity
 * from that store instead of keeping a count of its own.
 */
import { CartRepository, SessionManager } from 'lumtor-store-core';
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Button } from './Button';
import { changeCart } from './changeCart';
import type { Product } from './Product';

const pictureOf = (imageId: string) =>
  `${SessionManager.getInstance().getNetworkSession()?.baseUrl}/images/${imageId}/small.png`;

/**
 * `observer` re-renders the row when an observable that was read during rendering changes, so the
 * quantity has to be read in here and not passed in from the list.
 */
export const ProductRow = observer(({ product }: { product: Product }) => {
  // The price is divided by 100 and shown with two decimals, so 249 reads 2.49.
  const { id, name, unitQuantity, price, imageId } = product;
  const quantity = CartRepository.getInstance().getSellingUnitQuantity(id);
  // At quantity 0 the minus button and the count are left out, so the row offers no removal of
  // something the cart doesn't hold.
  return (
    <View style={styles.row}>
      <Image source={{ uri: pictureOf(imageId) }} style={styles.picture} alt="" />
      <View style={styles.words}>
        <Text style={styles.name}>{name}</Text>
        <Text style={styles.unit}>{unitQuantity}</Text>
        <Text style={styles.price}>{(price / 100).toFixed(2)}</Text>
      </View>
      {quantity > 0 ? (
        <>
          <Button
            isRound
            title="−"
            label={`Remove ${name}`}
            onPress={() => changeCart('REMOVE', product)}
          />
          <Text style={styles.quantity} testID={`Demo.Quantity.${id}`}>
            {quantity}
          </Text>
        </>
      ) : null}
      <Button isRound title="+" label={`Add ${name}`} onPress={() => changeCart('ADD', product)} />
    </View>
  );
});

/**
 * The fixed width of the quantity keeps the minus button in place when the count goes from 9 to
 * 10.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 16,
    marginBottom: 8,
    padding: 12,
    borderRadius: 14,
    backgroundColor: '#ffffff',
  },
  picture: { width: 64, height: 64 },
  words: { flex: 1, marginHorizontal: 12 },
  name: { color: '#333333', fontFamily: 'Inter-SemiBold', fontSize: 14 },
  unit: { marginTop: 2, color: '#8b8784', fontFamily: 'Inter-Regular', fontSize: 12 },
  price: { marginTop: 4, color: '#333333', fontFamily: 'Inter-Bold', fontSize: 14 },
  quantity: {
    width: 32,
    color: '#333333',
    fontFamily: 'Inter-SemiBold',
    fontSize: 15,
    textAlign: 'center',
  },
});
