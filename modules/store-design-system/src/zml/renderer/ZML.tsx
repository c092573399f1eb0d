import { isRecord, type ZMLAction, type ZMLRoot } from 'lumtor-store-core';
import { memo } from 'react';
import { View } from 'react-native';
import { FullScreenLoadingOverlay } from '../../fullScreen';
import { isComponent, isPresentationBehavior, sizingFromZML } from '../../zmlMappers';
import { isSupportedVersion } from '../document';
import { createFullSizeBehavior, renderZMLPresentationBehavior } from './ZMLPresentationBehavior';

interface ZMLProps {
  zml: ZMLRoot;
  /** A `ZMLSizeFlexibility`: the axes on which the view wraps its content instead of filling. */
  sizeFlexibility?: number;
  /** Covers the document with a spinner. */
  isLoading?: boolean;
  testID?: string;
  onAction?: (action: ZMLAction) => void;
}

const getPresentationBehavior = (component: unknown) => {
  if (!isRecord(component)) return undefined;
  if (isComponent(component)) return createFullSizeBehavior(component);
  return isPresentationBehavior(component) ? component : undefined;
};

/**
 * A document without a view of its own, for a parent that frames it already, such as a list cell of
 * a fixed size. Not a component: every tile is a document, so each layer counts.
 */
export const renderZMLContent = (
  zml: ZMLRoot,
  onAction: ZMLProps['onAction'],
  documentId?: string,
) => {
  const behavior = getPresentationBehavior(zml.component);
  if (!behavior || !isSupportedVersion(zml.zmlVersion)) return null;
  return renderZMLPresentationBehavior(behavior, zml.images ?? undefined, onAction, documentId);
};

/** Renders a ZML document, or nothing if its version is not supported. */
export const ZML = memo(({ isLoading, onAction, sizeFlexibility, testID, zml }: ZMLProps) =>
  isSupportedVersion(zml.zmlVersion) ? (
    <View style={sizingFromZML(sizeFlexibility)} testID={testID}>
      {renderZMLContent(zml, onAction)}
      {isLoading && <FullScreenLoadingOverlay />}
    </View>
  ) : null,
);
