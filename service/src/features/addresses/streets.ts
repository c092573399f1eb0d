/*
 * Holds the streets of each country, which stand in for a full address register: the search
 * filters them, and address lookups match their postcodes. Rows are written as short tuples in a
 * served and an unserved group, and `toStreets` turns them into objects carrying that flag. Order
 * matters, since search results keep it and a lookup by the first four digits of a postcode takes
 * the first match.
 */
import type { Country } from '../../accounts';

export interface Street {
  /**
   * Not unique: Kerkstraat occurs in three Dutch cities, so a street is identified by its postcode
   * instead.
   */
  name: string;
  /**
   * Text, not a number, because 02826 would lose its 0. Dutch postcodes are written with a blank,
   * which address ids leave out: 1018 GX becomes 1018GX.
   */
  postcode: string;
  city: string;
  /**
   * One point stands for the whole street, so house numbers 1 and 99 get the same coordinates.
   */
  latitude: number;
  /**
   * Negative west of Greenwich, as for Brest.
   */
  longitude: number;
  /** Whether customers can register here. */
  served: boolean;
}

/**
 * Latitude comes before longitude. Both are plain numbers, so the compiler would not notice if
 * they were swapped.
 */
type Row = [name: string, postcode: string, city: string, latitude: number, longitude: number];

/**
 * Takes the flag first and the rows second, so that one flag covers a whole group and need not be
 * repeated in each row.
 */
const toStreets =
  (served: boolean) =>
  (rows: Row[]): Street[] =>
    rows.map(([name, postcode, city, latitude, longitude]) => ({
      name,
      postcode,
      city,
      latitude,
      longitude,
      served,
    }));
const served = toStreets(true);
/**
 * These streets still turn up in the search and in `locate`; only `locateServed` refuses them.
 * Leaving them out of the list would turn the answer from "not supported" into "not found".
 */
const unserved = toStreets(false);

/**
 * The streets that the address search knows; each has the house numbers 1 to 99. Postcodes must be
 * unique within a country, because address ids are made of them.
 */
export const streets: Record<Country, readonly Street[]> = {
  NL: [
    ...served([
      ['Tulpstraat', '1018 GX', 'Amsterdam', 52.3606, 4.9081],
      ['Tulpenkade', '2015 KL', 'Haarlem', 52.3842, 4.6221],
      ['Molenweg', '3811 AB', 'Amersfoort', 52.1583, 5.3911],
      ['Molenstraat', '6511 HA', 'Nijmegen', 51.8437, 5.8631],
      ['Kerkstraat', '1017 GC', 'Amsterdam', 52.3645, 4.8862],
      ['Kerkstraat', '5211 KH', "'s-Hertogenbosch", 51.6885, 5.3052],
      ['Kerklaan', '9717 HB', 'Groningen', 53.2232, 6.5531],
      ['Dorpsstraat', '2712 AB', 'Zoetermeer', 52.0563, 4.4961],
      ['Stationsweg', '2312 AS', 'Leiden', 52.1647, 4.4843],
      ['Stationsstraat', '5038 ED', 'Tilburg', 51.5594, 5.0822],
      ['Schoolstraat', '3581 PM', 'Utrecht', 52.0871, 5.1334],
      ['Julianalaan', '2628 BC', 'Delft', 52.0059, 4.3689],
      ['Wilhelminastraat', '2595 EK', 'Den Haag', 52.0845, 4.3352],
      ['Beukenlaan', '5616 VD', 'Eindhoven', 51.4421, 5.4493],
      ['Prinsengracht', '1015 DV', 'Amsterdam', 52.3762, 4.8845],
      ['Nieuwe Binnenweg', '3014 GA', 'Rotterdam', 51.9165, 4.4682],
      ['Van Goghstraat', '8021 ES', 'Zwolle', 52.5212, 6.0991],
    ]),
    ...unserved([
      ['Duinpad', '1791 CD', 'Den Burg', 53.0547, 4.7972],
      ['Dorpsstraat', '8899 AB', 'Vlieland', 53.2965, 5.0702],
      ['Kerkstraat', '4524 CT', 'Sluis', 51.3085, 3.3872],
      ['Molenweg', '9163 HP', 'Nes', 53.4462, 5.7701],
      ['Havenweg', '8881 EM', 'West-Terschelling', 53.3601, 5.2172],
      ['Schoolstraat', '7742 AC', 'Coevorden', 52.6612, 6.7411],
    ]),
  ],
  DE: [
    ...served([
      ['Lindenallee', '40213', 'Düsseldorf', 51.2254, 6.7763],
      ['Lindenweg', '50667', 'Köln', 50.9387, 6.9547],
      ['Hauptstraße', '10827', 'Berlin', 52.4851, 13.3552],
      ['Hauptstraße', '45219', 'Essen', 51.3632, 6.9391],
      ['Bahnhofstraße', '41472', 'Neuss', 51.1632, 6.6741],
      ['Bahnhofstraße', '44623', 'Herne', 51.5402, 7.2221],
      ['Gartenstraße', '48147', 'Münster', 51.9702, 7.6352],
      ['Schulstraße', '47798', 'Krefeld', 51.3331, 6.5582],
      ['Goethestraße', '60313', 'Frankfurt am Main', 50.1135, 8.6751],
      ['Schillerstraße', '22767', 'Hamburg', 53.5502, 9.9441],
      ['Mühlenweg', '44139', 'Dortmund', 51.5012, 7.4561],
      ['Kirchstraße', '53227', 'Bonn', 50.7162, 7.1652],
      ['Königsberger Straße', '47058', 'Duisburg', 51.4362, 6.7881],
      ['Am Stadtpark', '41061', 'Mönchengladbach', 51.1962, 6.4372],
      ['Rosenweg', '30169', 'Hannover', 52.3652, 9.7351],
    ]),
    ...unserved([
      ['Hafenstraße', '18439', 'Stralsund', 54.3156, 13.0969],
      ['Hauptstraße', '79822', 'Titisee-Neustadt', 47.9122, 8.2141],
      ['Bahnhofstraße', '82467', 'Garmisch-Partenkirchen', 47.4932, 11.1021],
      ['Dorfstraße', '25849', 'Pellworm', 54.5212, 8.6451],
      ['Gartenstraße', '02826', 'Görlitz', 51.1502, 14.9821],
    ]),
  ],
  FR: [
    ...served([
      ['Rue des Tilleuls', '59000', 'Lille', 50.6367, 3.0634],
      ['Rue du Moulin', '59800', 'Lille', 50.6331, 3.0739],
      ['Rue Victor Hugo', '59100', 'Roubaix', 50.6912, 3.1811],
      ['Avenue Victor Hugo', '92100', 'Boulogne-Billancourt', 48.8392, 2.2441],
      ['Rue de la République', '59300', 'Valenciennes', 50.3572, 3.5231],
      ['Avenue de la République', '75011', 'Paris', 48.8652, 2.3751],
      ["Rue de l'Église", '59200', 'Tourcoing', 50.7222, 3.1591],
      ['Rue Pasteur', '59650', "Villeneuve-d'Ascq", 50.6232, 3.1451],
      ['Boulevard Pasteur', '75015', 'Paris', 48.8422, 2.3131],
      ['Rue Jean Jaurès', '62300', 'Lens', 50.4302, 2.8321],
      ['Allée des Écoles', '78000', 'Versailles', 48.8032, 2.1301],
      ['Place de la Gare', '62000', 'Arras', 50.2872, 2.7801],
      ['Rue des Lilas', '94300', 'Vincennes', 48.8472, 2.4381],
      ['Impasse des Jardins', '59500', 'Douai', 50.3702, 3.0801],
    ]),
    ...unserved([
      ['Quai du Port', '13002', 'Marseille', 43.2961, 5.3699],
      ['Rue de la République', '69002', 'Lyon', 45.7622, 4.8361],
      ['Rue Victor Hugo', '29200', 'Brest', 48.3932, -4.4801],
      ["Rue de l'Église", '64500', 'Saint-Jean-de-Luz', 43.3882, -1.6621],
      ['Chemin des Vignes', '21200', 'Beaune', 47.0252, 4.8301],
    ]),
  ],
};

/**
 * These check the form only, before a street is looked up. The Dutch pattern takes 1018 GX and
 * 1018GX, but not 018 GX, a first digit of 0 or small letters. German and French postcodes are
 * five digits and may start with 0.
 */
export const postcodePatterns: Record<Country, RegExp> = {
  NL: /^[1-9]\d{3} ?[A-Z]{2}$/,
  DE: /^\d{5}$/,
  FR: /^\d{5}$/,
};
