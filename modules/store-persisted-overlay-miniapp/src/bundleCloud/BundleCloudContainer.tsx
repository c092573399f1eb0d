/*
 * Connects the card to the store: the cloud state comes in as a prop, and cleanup and dismissal go
 * out as actions.
 */
import { connect } from 'react-redux';
import type { RootState } from '../store';
import { BundleCloud } from './BundleCloud';
import { bundleCloudSlice, selectBundleCloudState } from './bundleCloudSlice';

const { cleanupBundleCloud, dismissBundleCloud } = bundleCloudSlice.actions;

export const BundleCloudContainer = connect(
  (state: RootState) => ({ bundleCloudState: selectBundleCloudState(state) }),
  { onCleanupBundleCloud: cleanupBundleCloud, onDismissBundleCloud: dismissBundleCloud },
)(BundleCloud);
