import { CartRepository } from 'lumtor-store-core';
import { observer } from 'mobx-react-lite';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Icon } from '../../../layout';
import { Text } from '../../../theme';

export interface StepperContainerProps {
  /** The product whose quantity in the cart is shown. */
  sellingUnitId: string;
  /** A colour value, of the icons and the count. */
  color?: string;
  /** A `TextType`, of the count. */
  textType?: string;
  /** Shows a lone plus while the cart holds none. */
  showCollapsed?: boolean;
  /** Shows a lone minus for a product that became unavailable in the cart. */
  showCollapsedRemoveButton?: boolean;
  height?: number;
  borderRadius?: number;
  onIncrementPress: () => void;
  onDecrementPress: () => void;
  /** Told when the first unit enters the cart, and when the last one leaves it. */
  onExpand?: () => void;
  onCollapse?: () => void;
}

export const StepperContainer = observer(
  ({ color, height = 32, onDecrementPress, onIncrementPress, ...props }: StepperContainerProps) => {
    const count = CartRepository.getInstance().getSellingUnitQuantity(props.sellingUnitId);
    const icon = { height: height / 2, tintColor: color, width: height / 2 };
    return (
      <View style={[styles.row, { height }]}>
        <TouchableOpacity onPress={onDecrementPress} testID="ProductTile.DecrementQuantityButton">
          <Icon iconKey="minus" style={icon} />
        </TouchableOpacity>
        <Text testID="ProductTile.BasketQuantity" type={props.textType}>
          {count}
        </Text>
        <TouchableOpacity onPress={onIncrementPress} testID="ProductTile.IncrementQuantityButton">
          <Icon iconKey="plus" style={icon} />
        </TouchableOpacity>
      </View>
    );
  },
);

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
});
