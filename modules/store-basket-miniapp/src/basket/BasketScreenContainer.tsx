import { useDispatch, useSelector } from 'react-redux';
import { selectBasketViewModel } from '../viewModel/basketSelectors';
import { BasketScreen, type BasketScreenProps } from './BasketScreen';
import { initDataSlice } from './initDataSlice';

export const BasketScreenContainer = (
  props: Omit<BasketScreenProps, 'basketViewModel' | 'onItemsSeen'>,
) => {
  const dispatch = useDispatch();
  return (
    <BasketScreen
      {...props}
      basketViewModel={useSelector(selectBasketViewModel)}
      onItemsSeen={(items) => dispatch(initDataSlice.actions.onBasketItemView(items))}
    />
  );
};
