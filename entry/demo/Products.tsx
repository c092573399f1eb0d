/*
 * Fetches the products once per mount and lists them as rows. Loading, failure and an empty answer
 * all leave the list without items, and only a failure puts a note there.
 */
import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, Text } from 'react-native';
import { fetchProducts, type Product } from './Product';
import { ProductRow } from './ProductRow';

export const Products = () => {
  // Undefined until the answer arrives, which `FlatList` treats like an empty list.
  const [products, setProducts] = useState<Product[]>();
  const [hasFailed, setHasFailed] = useState(false);

  useEffect(() => {
    const request = fetchProducts().subscribe({
      next: setProducts,
      error: () => setHasFailed(true),
    });
    // Unsubscribing on unmount keeps a late answer from setting state on a list that is gone.
    return () => request.unsubscribe();
  }, []);

  return (
    <FlatList
      data={products}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <ProductRow product={item} />}
      ListHeaderComponent={<Text style={styles.title}>Fresh today</Text>}
      ListEmptyComponent={
        hasFailed ? <Text style={styles.note}>The service doesn't answer.</Text> : null
      }
    />
  );
};

const styles = StyleSheet.create({
  title: {
    margin: 16,
    color: '#333333',
    fontFamily: 'Inter-SemiBold',
    fontSize: 24,
    letterSpacing: -0.47,
  },
  note: { marginHorizontal: 16, color: '#8b8784', fontFamily: 'Inter-Regular', fontSize: 14 },
});
