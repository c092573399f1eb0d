/*
 * Renders the whole wall from a single markup document, sending its actions to `changeCart`.
 */
import type { ZMLRoot } from 'lumtor-store-core';
import { Theme, ZML, ZMLSizeFlexibility } from 'lumtor-store-design-system';
import { changeCart } from './changeCart';

export const DocumentWall = ({ zml }: { zml: ZMLRoot }) => (
  <Theme>
    <ZML onAction={changeCart} sizeFlexibility={ZMLSizeFlexibility.Height} zml={zml} />
  </Theme>
);
