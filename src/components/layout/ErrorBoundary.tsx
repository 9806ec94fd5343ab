import { Component, type ReactNode } from 'react';

interface ErrorBoundaryProps {
  children: ReactNode;
  /** Rendered after an error; `retry` renders the children again. */
  renderFallback: (retry: () => void) => ReactNode;
  onError: (error: unknown) => void;
  /** Resets the boundary when it changes. */
  resetKey?: unknown;
}

/** Contains render and loading errors, so the rest of the app keeps working. */
export class ErrorBoundary extends Component<ErrorBoundaryProps> {
  override state = { hasError: false, resetKey: this.props.resetKey };

  static getDerivedStateFromProps = (
    { resetKey }: ErrorBoundaryProps,
    state: { resetKey?: unknown },
  ) => (resetKey === state.resetKey ? null : { hasError: false, resetKey });

  static getDerivedStateFromError = () => ({ hasError: true });

  override componentDidCatch(error: unknown) {
    this.props.onError(error);
  }

  retry = () => this.setState({ hasError: false });

  override render() {
    return this.state.hasError ? this.props.renderFallback(this.retry) : this.props.children;
  }
}
