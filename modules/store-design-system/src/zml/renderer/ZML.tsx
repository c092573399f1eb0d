import { isRecord, type ZMLAction, type ZMLRoot } from 'lumtor-store-core';
import { memo, useMemo } from 'react';
import { View } from 'react-native';
import { FullScreenLoadingOverlay } from '../../fullScreen';
import { isComponent, isPresentationBehavior, sizingFromZML } from '../../zmlMappers';
import { isSupportedVersion } from '../document';
import { createFullSizeBehavior, ZMLPresentationBehavior } from './ZMLPresentationBehavior';

export interface ZMLProps {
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

/** Renders a ZML document, or nothing if its version is not supported. */
export const ZML = memo(({ isLoading, onAction, sizeFlexibility, testID, zml }: ZMLProps) => {
  const { component, images, zmlVersion } = zml;
  const behavior = useMemo(() => getPresentationBehavior(component), [component]);
  if (!isSupportedVersion(zmlVersion)) return null;
  return (
    <View style={sizingFromZML(sizeFlexibility)} testID={testID}>
      {behavior && (
        <ZMLPresentationBehavior
          images={images ?? undefined}
          model={behavior}
          onAction={onAction}
        />
      )}
      {isLoading && <FullScreenLoadingOverlay />}
    </View>
  );
});
