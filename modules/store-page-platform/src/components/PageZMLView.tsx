import type { ZMLAction } from 'lumtor-store-core';
import { ZML } from 'lumtor-store-design-system';
import { memo, useCallback } from 'react';
import type { OnZMLAction } from '../context';
import type { PageZMLComponent } from '../document';

interface PageZMLViewProps extends Pick<PageZMLComponent, 'analytics' | 'id' | 'zml'> {
  onZMLAction: OnZMLAction;
  sizeFlexibility: number;
}

export const PageZMLView = memo(
  ({ analytics, id, onZMLAction, sizeFlexibility, zml }: PageZMLViewProps) => {
    const contexts = analytics?.contexts;
    const onAction = useCallback(
      (action: ZMLAction) => onZMLAction(action, contexts ?? []),
      [contexts, onZMLAction],
    );
    return <ZML onAction={onAction} sizeFlexibility={sizeFlexibility} testID={id} zml={zml} />;
  },
);
