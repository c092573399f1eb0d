/*
 * Connects the overlay to the Redux store: the flights come in as a prop, its mount and unmount go
 * out as actions.
 */
import { connect } from 'react-redux';
import type { RootState } from '../store';
import { FlyToBasketOverlay } from './FlyToBasketOverlay';
import { flyToBasketSlice, selectFlyingArticles } from './flyToBasketSlice';

const { onComponentDidMount, onComponentWillUnmount } = flyToBasketSlice.actions;

export const FlyToBasketOverlayContainer = connect(
  (state: RootState) => ({ flyingArticles: selectFlyingArticles(state) }),
  { onComponentDidMount, onComponentWillUnmount },
)(FlyToBasketOverlay);
