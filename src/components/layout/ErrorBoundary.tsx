import { Component, type ReactNode } from 'react';

interface ErrorBoundaryProps {
  children: ReactNode;
  /** What stands in the place of the broken part; `retry` draws that anew. */
  renderFallback: (retry: () => void) => ReactNode;
  onError: (error: unknown) => void;
  /** The record that is drawn: what was broken is tried again with another one. */
  resetKey?: unknown;
}

/** Keeps what breaks, or cannot be loaded, from taking the rest of the app along. */
export class ErrorBoundary extends Component<ErrorBoundaryProps> {
  override state = { isBroken: false, of: this.props.resetKey };

  static getDerivedStateFromProps = ({ resetKey }: ErrorBoundaryProps, state: { of?: unknown }) =>
    resetKey === state.of ? null : { isBroken: false, of: resetKey };

  static getDerivedStateFromError = () => ({ isBroken: true });

  override componentDidCatch(error: unknown) {
    this.props.onError(error);
  }

  retry = () => this.setState({ isBroken: false });

  override render() {
    return this.state.isBroken ? this.props.renderFallback(this.retry) : this.props.children;
  }
}
