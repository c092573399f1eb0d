import { type Decorator, DecoratorType } from 'lumtor-store-core';

type DecoratorOf<Type extends DecoratorType> = Extract<Decorator, { type: Type }>;

export const isTargetShoppingDecorator =
  <Type extends DecoratorType>(type: Type) =>
  (decorator: Decorator): decorator is DecoratorOf<Type> =>
    decorator.type === type;

/** The first decorator of the given type. */
export const getShoppingDecorator = <Type extends DecoratorType>(
  type: Type,
  decorators: readonly Decorator[],
): DecoratorOf<Type> | undefined => decorators.find(isTargetShoppingDecorator(type));

/** Pass the article's `decoratorOverrides`: its own decorators only count one order line. */
export const getArticleQuantityInBasket = (decorators: readonly Decorator[]): number =>
  getShoppingDecorator(DecoratorType.Quantity, decorators)?.quantity ?? 0;
