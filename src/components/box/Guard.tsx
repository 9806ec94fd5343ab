import { Component, createContext, type ReactNode } from 'react';

/** Stands for one attempt to draw what is inside of a guard. */
export const Attempt = createContext({});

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
  override state = { isBroken: false, attempt: {}, of: this.props.of };

  static getDerivedStateFromProps = ({ of }: GuardProps, state: { of?: unknown }) =>
    of === state.of ? null : { isBroken: false, of };

  static getDerivedStateFromError = () => ({ isBroken: true });

  override componentDidCatch(error: unknown) {
    this.props.onError(error);
  }

  retry = () => this.setState({ isBroken: false, attempt: {} });

  override render() {
    if (this.state.isBroken) return this.props.instead(this.retry);
    return <Attempt value={this.state.attempt}>{this.props.children}</Attempt>;
  }
}
