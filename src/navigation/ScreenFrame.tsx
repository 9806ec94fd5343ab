import { Component, type ReactNode, Suspense } from 'react';
import { StyleSheet } from 'react-native';

import { Loader, LoadFailure, palette } from '#/components';
import { logError } from '#/core/report';

/** Shows a loader until a screen is there, and a way on should it break. */
export class ScreenFrame extends Component<{ children: ReactNode }> {
  override state = { isBroken: false };

  static getDerivedStateFromError = () => ({ isBroken: true });

  override componentDidCatch(error: unknown) {
    logError(error);
  }

  override render() {
    if (this.state.isBroken) {
      return (
        <LoadFailure onRetry={() => this.setState({ isBroken: false })} style={styles.screen} />
      );
    }
    return <Suspense fallback={<Loader />}>{this.props.children}</Suspense>;
  }
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: palette.white } });
