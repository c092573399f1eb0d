import { Component, type ErrorInfo, type ReactNode } from 'react';

interface ErrorBoundaryFallbackProps {
  error: unknown;
  /** Mounts the children again. */
  retry: () => void;
}

interface ErrorBoundaryProps {
  children?: ReactNode;
  /** Rendered instead of the children after an error. Defaults to nothing. */
  fallback?: ReactNode | ((props: ErrorBoundaryFallbackProps) => ReactNode);
  /** Clears the error when it changes. */
  resetKey?: unknown;
  onError?: (error: unknown, info: ErrorInfo) => void;
}

interface ErrorBoundaryState {
  /** Wrapped, because `undefined` can be thrown too. */
  caught?: { error: unknown };
  resetKey?: unknown;
}

/** Catches errors thrown while its children render, or in their effects. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, ErrorBoundaryState> {
  static getDerivedStateFromError(error: unknown): ErrorBoundaryState {
    return { caught: { error } };
  }

  static getDerivedStateFromProps({ resetKey }: ErrorBoundaryProps, state: ErrorBoundaryState) {
    return Object.is(resetKey, state.resetKey) ? null : { caught: undefined, resetKey };
  }

  state: ErrorBoundaryState = {};

  componentDidCatch(error: unknown, info: ErrorInfo) {
    this.props.onError?.(error, info);
  }

  private readonly retry = () => this.setState({ caught: undefined });

  render() {
    const { children, fallback } = this.props;
    const { caught } = this.state;
    if (!caught) return children;
    return typeof fallback === 'function'
      ? fallback({ error: caught.error, retry: this.retry })
      : fallback;
  }
}
