import type { Locale } from '../sessions';
import type { IconName } from './Icon';

interface Tab {
  id: string;
  icon: IconName;
  titles: Record<Locale, string>;
  /** The first one that the build has is shown. */
  roots: readonly string[];
}

export const tabs: readonly Tab[] = [
  {
    id: 'shop',
    icon: 'shop',
    titles: { de: 'Laden', en: 'Shop', fr: 'Magasin', nl: 'Winkel' },
    roots: ['VezoveZezudShoppingMiniApp', 'Demo.Shop'],
  },
  {
    id: 'basket',
    icon: 'basket',
    titles: { de: 'Korb', en: 'Basket', fr: 'Panier', nl: 'Mandje' },
    roots: ['VezoveZezudBasketMiniApp'],
  },
  {
    id: 'profile',
    icon: 'profile',
    titles: { de: 'Profil', en: 'Profile', fr: 'Profil', nl: 'Profiel' },
    roots: ['VezoveZezudProfileMiniApp', 'Demo.Profile'],
  },
];
