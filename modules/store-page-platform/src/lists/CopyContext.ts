import { createContext } from 'react';

/**
 * True inside a second rendering of components, such as a pinned sticky item or a measuring pass.
 * A copy runs no lifecycle actions and reports no visibility: the original does.
 */
export const CopyContext = createContext(false);
