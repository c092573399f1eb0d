/*
 * Gathers the selling units of a page tree depth first and turns the list into JSON with
 * snake-case keys. Units that occur twice stay in the list twice.
 */
import { convertKeysToSnakeCase } from 'lumtor-store-core';
import {
  isSellingUnitTile,
  type PageComponent,
  type PageSellingUnit,
  type PageZMLComponent,
} from '../document';

/**
 * A tile without a unit, or one that opts out of analytics, gives an empty list, which `flatMap`
 * drops.
 */
export const extractSellingUnitsInZML = (node: PageZMLComponent): PageSellingUnit[] =>
  isSellingUnitTile(node) && node.content.sellingUnit && !node.content.excludeFromAnalyticsContext
    ? [node.content.sellingUnit]
    : [];

/** In tree order. Of a suspense slot, only its initial `child` counts. */
export const extractArticlesInPageComponent = (node?: PageComponent): PageSellingUnit[] => {
  switch (node?.type) {
    case 'ZML':
      return extractSellingUnitsInZML(node);
    case 'BLOCK':
      // The envelope schema does not look at `children`, so it may be absent despite its type.
      return (node.children ?? []).flatMap((child) => extractArticlesInPageComponent(child));
    case 'STATE_BOUNDARY':
    case 'SUSPENSE':
      return extractArticlesInPageComponent(node.child);
    default:
      return [];
  }
};

/** In the form of the host's article cache. */
export const stringifiedArticlesInPageComponent = (node?: PageComponent): string =>
  JSON.stringify(convertKeysToSnakeCase(extractArticlesInPageComponent(node)));
