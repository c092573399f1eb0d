import type { Country } from '../../accounts';

export interface Street {
  name: string;
  postcode: string;
  city: string;
  latitude: number;
  longitude: number;
  /** Whether customers can register here. */
  served: boolean;
}

/** The streets that the address search knows; each has the house numbers 1 to 99. */
export const streets: Record<Country, readonly Street[]> = {
  NL: [
    {
      name: 'Tulpstraat',
      postcode: '1018 GX',
      city: 'Amsterdam',
      latitude: 52.3606,
      longitude: 4.9081,
      served: true,
    },
    {
      name: 'Tulpenkade',
      postcode: '2015 KL',
      city: 'Haarlem',
      latitude: 52.3842,
      longitude: 4.6221,
      served: true,
    },
    {
      name: 'Molenweg',
      postcode: '3811 AB',
      city: 'Amersfoort',
      latitude: 52.1583,
      longitude: 5.3911,
      served: true,
    },
    {
      name: 'Duinpad',
      postcode: '1791 CD',
      city: 'Den Burg',
      latitude: 53.0547,
      longitude: 4.7972,
      served: false,
    },
  ],
  DE: [
    {
      name: 'Lindenallee',
      postcode: '40213',
      city: 'Düsseldorf',
      latitude: 51.2254,
      longitude: 6.7763,
      served: true,
    },
    {
      name: 'Lindenweg',
      postcode: '50667',
      city: 'Köln',
      latitude: 50.9387,
      longitude: 6.9547,
      served: true,
    },
    {
      name: 'Hafenstraße',
      postcode: '18439',
      city: 'Stralsund',
      latitude: 54.3156,
      longitude: 13.0969,
      served: false,
    },
  ],
  FR: [
    {
      name: 'Rue des Tilleuls',
      postcode: '59000',
      city: 'Lille',
      latitude: 50.6367,
      longitude: 3.0634,
      served: true,
    },
    {
      name: 'Rue du Moulin',
      postcode: '59800',
      city: 'Lille',
      latitude: 50.6331,
      longitude: 3.0739,
      served: true,
    },
    {
      name: 'Quai du Port',
      postcode: '13002',
      city: 'Marseille',
      latitude: 43.2961,
      longitude: 5.3699,
      served: false,
    },
  ],
};

export const postcodePatterns: Record<Country, RegExp> = {
  NL: /^[1-9]\d{3} ?[A-Z]{2}$/,
  DE: /^\d{5}$/,
  FR: /^\d{5}$/,
};
