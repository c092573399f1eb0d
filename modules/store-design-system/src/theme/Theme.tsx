import type { PropsWithChildren } from 'react';

/**
 * Stands around the content of every root. There is one theme and it never changes, so
 * styled views read it directly, which spares long lists a context lookup per view.
 */
export const Theme = ({ children }: PropsWithChildren) => children;
