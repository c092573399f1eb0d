import { Component, type ReactNode } from 'react';

interface GuardProps {
  /** What is shown. Another subject gets a new chance. */
  subject: unknown;
  children: ReactNode;
  instead: () => ReactNode;
  onFailure?: (failure: unknown) => void;
}

interface GuardState {
  subject?: unknown;
  hasFailed: boolean;
}

/** Shows something else in the place of a view that fails. */
export class Guard extends Component<GuardProps, GuardState> {
  static getDerivedStateFromError = (): Partial<GuardState> => ({ hasFailed: true });

  static getDerivedStateFromProps = ({ subject }: GuardProps, state: GuardState) =>
    subject === state.subject ? null : { hasFailed: false, subject };

  state: GuardState = { hasFailed: false };

  componentDidCatch(failure: unknown) {
    this.props.onFailure?.(failure);
  }

  render() {
    return this.state.hasFailed ? this.props.instead() : this.props.children;
  }
}
