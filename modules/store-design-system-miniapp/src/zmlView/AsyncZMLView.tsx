import { RepositoryProviderImpl } from 'lumtor-store-core';
import { attemptAction, hasZMLContent } from 'lumtor-store-design-system';
import { useEffect, useState } from 'react';
import { LumtorDesignSystemApi } from '../LumtorDesignSystemApi';
import { parseDocument } from './parseDocument';
import { ZMLView } from './ZMLView';

interface AsyncZMLViewProps {
  /** A path of the service's REST API. */
  urlPath: string;
  sizeFlexibility?: number;
  viewId: string;
}

/** Fetches a document and renders it. The previous one stays until the next has loaded. */
export const AsyncZMLView = ({ sizeFlexibility, urlPath, viewId }: AsyncZMLViewProps) => {
  const [document, setDocument] = useState<unknown>();

  useEffect(() => {
    const { asyncZMLRepository } = RepositoryProviderImpl.getInstance();
    const close = () =>
      attemptAction(() =>
        LumtorDesignSystemApi.events().emitClose(viewId, { intention: 'MINIMIZE' }),
      );
    const request = asyncZMLRepository.fetchZML(urlPath).subscribe({
      next: (response) => {
        const parsed = parseDocument(response);
        // A response with nothing to show would leave the view empty for good.
        if (parsed && hasZMLContent(parsed)) setDocument(parsed);
        else close();
      },
      error: close,
    });
    return () => request.unsubscribe();
  }, [urlPath, viewId]);

  if (document === undefined) return null;
  return <ZMLView sizeFlexibility={sizeFlexibility} viewId={viewId} zml={document} />;
};
