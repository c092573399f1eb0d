import { type Product, products, promotions } from 'lumtor-service/samples';
import { SessionManager } from 'lumtor-store-core';
import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';

const Price = ({ price, color, size = 20 }: { price: number; color: string; size?: number }) => (
  <View style={styles.price}>
    <View style={styles.amount}>
      <View style={styles.amount}>
        <Text allowFontScaling={false} style={[styles.euros, { color, fontSize: size }]}>
          {Math.floor(price / 100)}
        </Text>
        <View>
          <Text allowFontScaling={false} style={[styles.euros, { color, fontSize: size * 0.65 }]}>
            {String(price % 100).padStart(2, '0')}
          </Text>
          <Text
            allowFontScaling={false}
            style={[styles.euros, styles.dot, { color, fontSize: size }]}
          >
            {'.'}
          </Text>
        </View>
      </View>
    </View>
  </View>
);

const Tile = ({ product, baseUrl }: { product: Product; baseUrl: string }) => {
  const promotion = promotions[product.id];
  return (
    <View style={styles.place}>
      <View style={styles.column}>
        <TouchableOpacity
          accessibilityRole="button"
          activeOpacity={0.7}
          onPress={() => {}}
          style={styles.touchable}
        >
          <View style={styles.column}>
            <View style={styles.picture}>
              <View style={styles.center}>
                <View>
                  <Image
                    resizeMode="contain"
                    source={{ uri: `${baseUrl}/images/${product.id}/normal_120x120.png` }}
                    style={styles.image}
                  />
                </View>
                {promotion && (
                  <View style={styles.labelPlace}>
                    <View>
                      <View style={[styles.label, { backgroundColor: '#e1171e' }]}>
                        <Text allowFontScaling={false} style={styles.labelText}>
                          {promotion.label.de}
                        </Text>
                      </View>
                    </View>
                  </View>
                )}
              </View>
            </View>
            <View style={styles.description}>
              <View style={styles.prices}>
                <Price color={promotion?.oldPrice ? '#e1171e' : '#333333'} price={product.price} />
                {promotion?.oldPrice !== undefined && (
                  <Price color="#787570" price={promotion.oldPrice} size={14} />
                )}
              </View>
              <Text allowFontScaling={false} numberOfLines={2} style={styles.name}>
                {product.name.de}
              </Text>
              <Text allowFontScaling={false} style={styles.unit}>
                {product.unit.de}
              </Text>
            </View>
          </View>
        </TouchableOpacity>
        <View style={styles.overPicture}>
          <View style={styles.stepper} />
        </View>
      </View>
    </View>
  );
};

/** The views of the document's wall as somebody would write them who knew nothing of documents. */
export const HandWrittenWall = ({ count }: { count: number }) => {
  const baseUrl = SessionManager.getInstance().getNetworkSession()?.baseUrl ?? '';
  return (
    <View style={styles.wall}>
      {Array.from({ length: count }, (_, position) => (
        <Tile
          baseUrl={baseUrl}
          // biome-ignore lint/suspicious/noArrayIndexKey: the wall never changes
          key={position}
          product={products[position % products.length] as Product}
        />
      ))}
    </View>
  );
};

const text = { color: '#333333', fontFamily: 'Inter-Medium', fontWeight: 500 } as const;

const styles = StyleSheet.create({
  amount: { flexDirection: 'row' },
  center: { alignItems: 'center', height: '100%', justifyContent: 'center', width: '100%' },
  column: { alignItems: 'stretch', width: '100%' },
  description: { gap: 2, height: 98, paddingTop: 8 },
  dot: { bottom: 0, left: 0, position: 'absolute' },
  euros: { fontFamily: 'Inter-SemiBold', fontWeight: 600, letterSpacing: -0.33 },
  image: { height: 112, width: 112 },
  label: { borderRadius: 6, paddingHorizontal: 6, paddingVertical: 3 },
  labelPlace: { left: 8, position: 'absolute', top: 8 },
  labelText: { ...text, color: '#ffffff', fontSize: 12 },
  name: { ...text, flexShrink: 1, fontSize: 14, letterSpacing: -0.09 },
  overPicture: {
    aspectRatio: 1,
    left: 0,
    pointerEvents: 'box-none',
    position: 'absolute',
    right: 0,
    top: 0,
  },
  picture: { aspectRatio: 1, backgroundColor: '#f8f5f2', borderRadius: 12, width: '100%' },
  place: { paddingBottom: 8, paddingHorizontal: 8, width: '50%' },
  price: { flexDirection: 'row' },
  prices: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  stepper: { bottom: 8, left: 8, pointerEvents: 'box-none', position: 'absolute', right: 8 },
  touchable: { borderRadius: 12 },
  unit: { ...text, color: '#787570', flexShrink: 1, fontSize: 12 },
  wall: { flexDirection: 'row', flexWrap: 'wrap', padding: 8, width: '100%' },
});
