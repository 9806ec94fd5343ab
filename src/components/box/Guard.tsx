import { Component, type ReactNode } from 'react';

interface GuardProps {
  children: ReactNode;
  /** What stands in the place of the broken part; `retry` draws that anew. */
  instead: (retry: () => void) => ReactNode;
  onError: (error: unknown) => void;
  /** The record that is drawn: what was broken is tried again with another one. */
  of?: unknown;
}

/** Keeps what breaks, or cannot be loaded, from taking the rest of the app along. */
export class Guard extends Component<GuardProps> {
  override state = { isBroken: false, of: this.props.of };

  static getDerivedStateFromProps = ({ of }: GuardProps, state: { of?: unknown }) =>
    of === state.of ? null : { isBroken: false, of };

  static getDerivedStateFromError = () => ({ isBroken: true });

  override componentDidCatch(error: unknown) {
    this.props.onError(error);
  }

  retry = () => this.setState({ isBroken: false });

  override render() {
    return this.state.isBroken ? this.props.instead(this.retry) : this.props.children;
  }
}
