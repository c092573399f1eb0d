import { lazy } from 'react';

/** The component pages, by the name used in `?components=NAME`. */
export const families = {
  accessibility: lazy(() => import('./accessibility')),
  image: lazy(() => import('./image')),
  layout: lazy(() => import('./layout')),
  richText: lazy(() => import('./richText')),
  screenHooks: lazy(() => import('./screenHooks')),
  theme: lazy(() => import('./theme')),
  documents: lazy(() => import('./documents')),
  buildingDetails: lazy(() => import('./buildingDetails')),
  addressForms: lazy(() => import('./addressForms')),
  buttons: lazy(() => import('./buttons')),
  carousel: lazy(() => import('./carousel')),
  commerce: lazy(() => import('./commerce')),
  forms: lazy(() => import('./forms')),
  gallery: lazy(() => import('./gallery')),
  lists: lazy(() => import('./lists')),
  navigation: lazy(() => import('./navigation')),
  orderline: lazy(() => import('./orderline')),
  parcel: lazy(() => import('./parcel')),
  slider: lazy(() => import('./slider')),
  dialogs: lazy(() => import('./dialogs')),
  fullScreen: lazy(() => import('./fullScreen')),
  sheets: lazy(() => import('./sheets')),
  supportContact: lazy(() => import('./supportContact')),
  toast: lazy(() => import('./toast')),
};
